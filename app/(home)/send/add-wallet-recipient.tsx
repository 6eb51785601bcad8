import { useLocalSearchParams, useRouter } from 'expo-router'
import { AddWalletRecipientScreen } from '@/features/recipients/screens'
import { normalizeRouteParam, useGoBack } from '@/navigation'

export default function SendAddWalletRecipientRoute() {
  const router = useRouter()
  const { address } = useLocalSearchParams<{ address?: string }>()
  return (
    <AddWalletRecipientScreen
      onBack={useGoBack()}
      onScanPress={() => router.push('/profile/qr?mode=send&returnTo=wallet-recipient')}
      scannedAddress={normalizeRouteParam(address)}
    />
  )
}
