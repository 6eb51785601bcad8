import { useRouter } from 'expo-router'
import { ProfileQrScreen } from '@/features/profile/screens'
import { useTranslation } from '@/i18n'
import { useGoBack, useReplacePage, useRouteParams } from '@/navigation'

export default function ProfileQrRoute() {
  const { t } = useTranslation()
  const router = useRouter()
  const replacePage = useReplacePage()
  const { mode, tab, returnTo } = useRouteParams()

  const handOver = (scanned: string) => {
    // The router decodes an address twice.
    const text = encodeURIComponent(encodeURIComponent(scanned))
    // Whoever waits beneath keeps what was typed there, and tells a second scan of the same code by its time.
    if (returnTo === 'send-memo') router.dismissTo(`/send/amount?memo=${text}&scan=${Date.now()}`)
    else if (returnTo === 'wallet-recipient') router.dismissTo(`/send/add-wallet-recipient?address=${text}&scan=${Date.now()}`)
    else void replacePage(`/send/search?q=${text}`)
  }

  return (
    <ProfileQrScreen
      mode={mode === 'send' || mode === 'receive' ? mode : 'both'}
      initialTab={tab === 'receive' ? 'receive' : 'send'}
      scanTitle={returnTo === 'send-memo' ? t('send.amount.scanMemoTitle') : undefined}
      onClose={useGoBack()}
      onScanned={handOver}
    />
  )
}
