/*
 * Shows the quote the swap session held at the first render, and goes back if there was none.
 * Success does not navigate directly: the end is kept in state, and useOnceInFront then gets the
 * step that stores it and opens the success page.
 */
import { useRouter } from 'expo-router'
import { useState } from 'react'
import { useSwapSessionStore, type SwapEnd } from '@/features/swap'
import { SwapReviewScreen } from '@/features/swap/screens'
import { useGoBack, useLeaveFlow, useOnceInFront } from '@/navigation'
import { getPasscodeLocally } from '@/session'

const resolveSwapPasscode = () => getPasscodeLocally('send-signing')

export default function SwapReviewRoute() {
  const router = useRouter()
  const goBack = useGoBack()
  const leaveFlow = useLeaveFlow()
  // A link may open another exchange above this one, in the same store.
  const [{ quoteSnapshot: quote, setEnd }] = useState(useSwapSessionStore.getState)
  const [end, keepEnd] = useState<SwapEnd>()
  useOnceInFront(!quote, goBack)
  useOnceInFront(end !== undefined, () => {
    // Stored before the push, because the success page reads the end from the session and goes
    // back without one.
    setEnd(end!)
    router.push('/swap/success')
  })
  return quote && <SwapReviewScreen quote={quote} resolvePasscode={resolveSwapPasscode} onBack={goBack} onSuccess={keepEnd} onAbandon={() => leaveFlow('/')} />
}
