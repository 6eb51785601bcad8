import { useLocalSearchParams, useRouter } from 'expo-router'
import { toPeriodParams, useCard } from '@/features/cards'
import { CardStatementScreen } from '@/features/cards/screens'
import { normalizeRouteParam, useGoBack, useOnceInFront } from '@/navigation'

export default function CardStatementRoute() {
  const router = useRouter()
  const goBack = useGoBack()
  const { card, ready } = useCard(normalizeRouteParam(useLocalSearchParams().id))
  useOnceInFront(ready && !card, goBack)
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
