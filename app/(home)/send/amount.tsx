import { useRouter } from 'expo-router'
import { useKycGate } from '@/features/auth/kit'
import { useDepositFromAfar } from '@/features/deposit'
import { SendAmountScreen } from '@/features/send/amount'
import { needsSendReview, useOwnSend, useSendSessionStore } from '@/features/send/session'
import { useGoBack, useOnceInFront, useRouteParams } from '@/navigation'

export default function SendAmountRoute() {
  const router = useRouter()
  const goBack = useGoBack()
  const deposit = useDepositFromAfar()
  const { memo, scan } = useRouteParams()
  const { send, changeRecipient } = useOwnSend()
  const account = send?.recipient.kind === 'bankAccount' ? send.recipient : undefined
  const { guard, isLoading, drawer } = useKycGate(account !== undefined)
  useOnceInFront(!send, goBack)
  if (!send) return null

  const { recipient, flow } = send
  const { setSendContext, setAmountDraft } = useSendSessionStore.getState()
  return (
    <>
      <SendAmountScreen
        // Another account begins anew.
        key={[recipient.id, flow, account?.accountNumber, account?.achRoutingNumber].join('-')}
        {...send}
        scannedMemo={memo}
        scan={scan}
        isHeld={isLoading}
        onBack={goBack}
        onDeposit={deposit}
        onContinue={(draft) => {
          const goOn = () => {
            setSendContext(recipient, flow)
            setAmountDraft(draft)
            router.push(needsSendReview(flow) ? '/send/review' : '/send/confirm')
          }
          if (account) guard(goOn)
          else goOn()
        }}
        onRecipientChange={changeRecipient}
        onRecipientDelete={goBack}
        onEditBankDetails={() => {
          setSendContext(recipient, flow)
          if (recipient.contactId) router.push({ pathname: '/send/edit-bank-contact', params: { contactId: recipient.contactId } })
          else router.push('/send/edit-bank-recipient')
        }}
        onMemoScanPress={() => router.push('/profile/qr?mode=send&returnTo=send-memo')}
      />
      {drawer}
    </>
  )
}
