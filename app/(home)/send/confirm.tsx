/*
 * Shows the last step of a send, where the passcode is asked for. It works on the recipient, flow
 * and draft the session held at the first render and goes back if one is missing; success and
 * abandoning both lead home.
 */
import { useState } from 'react'
import { useSendSessionStore } from '@/features/send'
import { SendConfirmScreen } from '@/features/send/screens'
import { useGoBack, useLeaveFlow, useOnceInFront } from '@/navigation'
import { getPasscodeLocally } from '@/session'

/**
 * Kept outside the component, so the screen gets the same function at each render.
 */
const resolveSendPasscode = () => getPasscodeLocally('send-signing')

export default function SendConfirmRoute() {
  const goBack = useGoBack()
  const leaveFlow = useLeaveFlow()
  // A pay link may open another send above this one, in the same store.
  const [{ recipient, flow, amountDraft }] = useState(useSendSessionStore.getState)
  const isComplete = Boolean(recipient && flow && amountDraft)
  useOnceInFront(!isComplete, goBack)
  if (!recipient || !flow || !amountDraft) return null
  const goHome = () => void leaveFlow('/')
  return <SendConfirmScreen {...{ recipient, flow, amountDraft }} resolvePasscode={resolveSendPasscode} onBack={goBack} onSuccess={goHome} onAbandon={goHome} />
}
