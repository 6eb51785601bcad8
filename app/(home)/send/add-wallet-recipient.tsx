/*
 * Takes a wallet recipient, by scan if wanted. The scanner is opened with
 * returnTo=wallet-recipient and comes back to this address with the scanned text and the time of
 * the scan.
 */
import { useRouter } from 'expo-router'
import { AddWalletRecipientScreen } from '@/features/recipients/screens'
import { useGoBack, useRouteParams } from '@/navigation'

export default function SendAddWalletRecipientRoute() {
  const router = useRouter()
  const { address, scan } = useRouteParams()
  return (
    <AddWalletRecipientScreen
      onBack={useGoBack()}
      onScanPress={() => router.push('/profile/qr?mode=send&returnTo=wallet-recipient')}
      scannedAddress={address}
      scan={scan}
    />
  )
}
