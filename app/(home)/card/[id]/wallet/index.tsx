/*
 * Shows the wallet page of the card in the address and leads on to its devices; without a card it
 * stays empty.
 */
import { useRouter } from 'expo-router'
import { CardWalletScreen, useRouteCard } from '@/features/cards/screens'
import { useGoBack } from '@/navigation'

export default function CardWalletRoute() {
  const router = useRouter()
  const goBack = useGoBack()
  const card = useRouteCard()
  return card && <CardWalletScreen card={card} onBack={goBack} onDevices={() => router.push(`/card/${card.id}/wallet/devices`)} />
}
