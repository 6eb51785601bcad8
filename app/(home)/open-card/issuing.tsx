import { useLocalSearchParams, useRouter } from 'expo-router'
import { useEffect, useState } from 'react'
import { closeOrder, isOpenOrder } from '@/features/cards'
import { CardIssuingScreen, wayToCard } from '@/features/cards/screens'
import { normalizeRouteParam, useLeaveFlow, useOnceInFront } from '@/navigation'

/** Opening this page orders a card, so a link or a reload is led to the offer. */
export default function OpenCardIssuingRoute() {
  const router = useRouter()
  const leaveFlow = useLeaveFlow()
  const order = normalizeRouteParam(useLocalSearchParams<{ order?: string }>().order)
  const [isOrdered] = useState(() => isOpenOrder(order))
  useEffect(() => {
    if (order) closeOrder(order)
  }, [order])
  useOnceInFront(!isOrdered, () => router.replace('/open-card'))
  if (!isOrdered) return null
  return (
    <CardIssuingScreen
      onDone={(cardId) => (cardId ? router.replace(`/open-card/set-pin?id=${cardId}`) : void leaveFlow('/'))}
      onKycRequired={(kind) => void leaveFlow(wayToCard(kind))}
    />
  )
}
