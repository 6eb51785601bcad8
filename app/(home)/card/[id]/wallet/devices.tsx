import { useRouteCard } from '@/features/cards'
import { WalletDevicesScreen } from '@/features/cards/screens'
import { useGoBack } from '@/navigation'

export default function WalletDevicesRoute() {
  const goBack = useGoBack()
  const card = useRouteCard()
  return card && <WalletDevicesScreen card={card} onBack={goBack} />
}
