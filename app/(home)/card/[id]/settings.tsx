import { useRouter } from 'expo-router'
import { CardSettingsScreen } from '@/features/cards/screens'
import { useGoBack, useLeaveFlow, useRouteParams } from '@/navigation'

export default function CardSettingsRoute() {
  const router = useRouter()
  const goBack = useGoBack()
  const leaveFlow = useLeaveFlow()
  const { id: cardId = '' } = useRouteParams()
  const open = (page: string) => () => router.push(`/card/${cardId}/${page}`)
  return (
    <CardSettingsScreen
      cardId={cardId}
      onBack={goBack}
      onSpendingLimit={open('spending-limit')}
      onChangePin={open('change-pin')}
      onStatement={open('statement')}
      onCardClosed={() => void leaveFlow('/')}
    />
  )
}
