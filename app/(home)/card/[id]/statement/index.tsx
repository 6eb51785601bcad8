/*
 * Lets the user choose a statement's period and opens its preview. The period travels in the
 * address as from and to, which the preview parses back.
 */
import { useRouter } from 'expo-router'
import { CardStatementScreen, toPeriodParams, useRouteCard } from '@/features/cards/screens'
import { useGoBack } from '@/navigation'

export default function CardStatementRoute() {
  const router = useRouter()
  const goBack = useGoBack()
  const card = useRouteCard()
  if (!card) return null
  return (
    <CardStatementScreen
      card={card}
      onBack={goBack}
      onGenerated={(period) => {
        const { from, to } = toPeriodParams(period)
        router.push(`/card/${card.id}/statement/preview?from=${from}&to=${to}`)
      }}
    />
  )
}
