/*
 * Shows a card's spending limit and opens the page that changes it; without a card from the
 * address it renders nothing.
 */
import { useRouter } from 'expo-router'
import { SpendingLimitScreen, useRouteCard } from '@/features/cards/screens'
import { useGoBack } from '@/navigation'

export default function SpendingLimitRoute() {
  const router = useRouter()
  const goBack = useGoBack()
  const card = useRouteCard()
  return card && <SpendingLimitScreen card={card} onBack={goBack} onChangeLimit={() => router.push(`/card/${card.id}/spending-limit/set`)} />
}
