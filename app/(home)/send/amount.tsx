/*
 * Asks for the amount of the send under way and chooses the page that follows. The recipient comes
 * from useOwnSend, brought up to date with the contacts. On continuing, recipient, flow and draft
 * go into the send session, which the review and confirm pages read as they mount.
 */
import { useRouter } from 'expo-router'
import { useMemo } from 'react'
import { useContactsOverview } from '@/api'
import { useKycGate } from '@/features/auth/kit'
import { useDepositFromAfar } from '@/features/deposit'
import { withContact } from '@/features/recipients'
import { needsSendReview, useOwnSend, useSendSessionStore } from '@/features/send'
import { SendAmountScreen } from '@/features/send/screens'
import { useGoBack, useOnceInFront, useRouteParams } from '@/navigation'

export default function SendAmountRoute() {
  const router = useRouter()
  const goBack = useGoBack()
  const deposit = useDepositFromAfar()
  const { memo, scan } = useRouteParams()
  const { send, changeRecipient } = useOwnSend()
  const { data: contacts } = useContactsOverview()
  // It may get another name meanwhile.
  const recipient = useMemo(() => send && withContact(send.recipient, contacts), [send, contacts])
  const account = recipient?.kind === 'bankAccount' ? recipient : undefined
  const { guard, isLoading, drawer } = useKycGate(account !== undefined)
  // Stands above the early return because React needs the same hooks in the same order at each
  // render.
  useOnceInFront(!send, goBack)
  if (!send || !recipient) return null

  const { flow } = send
  const { setSendContext, setAmountDraft } = useSendSessionStore.getState()
  return (
    <>
      <SendAmountScreen
        // Another account begins anew.
        key={[recipient.id, flow, account?.accountNumber, account?.achRoutingNumber].join('-')}
        {...{ recipient, flow }}
        scannedMemo={memo}
        scan={scan}
        isHeld={isLoading}
        onBack={goBack}
        onDeposit={deposit}
        onContinue={(draft) => {
          const goOn = () => {
            // The session is filled before the push: the next page takes its snapshot as it mounts
            // and would miss anything written later.
            setSendContext(recipient, flow)
            setAmountDraft(draft)
            router.push(needsSendReview(flow) ? '/send/review' : '/send/confirm')
          }
          // Only a bank account has to pass the KYC gate, which gets goOn itself and not its
          // result; for other recipients it runs at once.
          if (account) guard(goOn)
          else goOn()
        }}
        onRecipientChange={changeRecipient}
        onRecipientDelete={goBack}
        onEditBankDetails={() => {
          // This page's own recipient is put into the session first, since edit-bank-recipient
          // edits whatever is held there. One with a contactId is looked up among the contacts by
          // that id instead.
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
