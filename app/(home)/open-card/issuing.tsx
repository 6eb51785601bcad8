import { useRouter } from 'expo-router'
import { CardIssuingScreen, useOpenOrder, wayToCard } from '@/features/cards/screens'
import { useLeaveFlow, useOnceInFront, useRouteParams } from '@/navigation'

/** Opening this page orders a card, so a link or a reload is led to the offer. */
export default function OpenCardIssuingRoute() {
  const router = useRouter()
  const leaveFlow = useLeaveFlow()
  const isOrdered = useOpenOrder(useRouteParams().order)
  useOnceInFront(!isOrdered, () => router.replace('/open-card'))
  if (!isOrdered) return null
  return (
    <CardIssuingScreen
      onDone={(cardId) => (cardId ? router.replace(`/open-card/set-pin?id=${cardId}`) : void leaveFlow('/'))}
      onKycRequired={(kind) => void leaveFlow(wayToCard(kind))}
    />
  )
}
