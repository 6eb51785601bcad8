/*
 * Shows the wallet devices of the card in the address, once it is found.
 */
import { WalletDevicesScreen, useRouteCard } from '@/features/cards/screens'
import { useGoBack } from '@/navigation'

export default function WalletDevicesRoute() {
  const goBack = useGoBack()
  const card = useRouteCard()
  return card && <WalletDevicesScreen card={card} onBack={goBack} />
}
