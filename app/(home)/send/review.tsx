/*
 * Shows a bank transfer for review before it is confirmed. It needs both a bank account and an
 * amount draft in the session at the first render, and goes back otherwise.
 */
import { useRouter } from 'expo-router'
import { useState } from 'react'
import { useSendSessionStore } from '@/features/send'
import { BankTransferReviewScreen } from '@/features/send/screens'
import { useGoBack, useOnceInFront } from '@/navigation'

export default function SendReviewRoute() {
  const router = useRouter()
  const goBack = useGoBack()
  // A pay link may open another send above this one, in the same store.
  const [{ recipient, flow, amountDraft }] = useState(useSendSessionStore.getState)
  const payee = recipient?.kind === 'bankAccount' ? recipient : undefined
  useOnceInFront(!payee || !amountDraft, goBack)
  if (!payee || !amountDraft) return null
  const confirm = () => {
    // The snapshot is written back before the push: the confirm page reads the store as it mounts
    // and would otherwise take up a send opened in the meantime.
    useSendSessionStore.setState({ recipient, flow, amountDraft })
    router.push('/send/confirm')
  }
  return <BankTransferReviewScreen recipient={payee} amountDraft={amountDraft} onBack={goBack} onContinue={confirm} />
}
