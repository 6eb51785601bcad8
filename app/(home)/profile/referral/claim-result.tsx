/*
 * Shows what became of a referral claim, or redirects to the referral page when none has been
 * started.
 */
import { Redirect } from 'expo-router'
import { useState } from 'react'
import { useReferralStore } from '@/features/referral'
import { ReferralClaimResultScreen } from '@/features/referral/screens'
import { useLeaveFlow } from '@/navigation'
import { getPasscodeLocally } from '@/session'

export default function ProfileReferralClaimResultRoute() {
  const leaveFlow = useLeaveFlow()
  // Read once, at the first render, so a claim that turns 'idle' while the result is showing does
  // not set off the redirect.
  const [hasClaim] = useState(() => useReferralStore.getState().claim.state !== 'idle')
  if (!hasClaim) return <Redirect href="/profile/referral" />
  return <ReferralClaimResultScreen onDone={() => void leaveFlow('/profile/referral')} resolvePasscode={() => getPasscodeLocally('referral-claim-signing')} />
}
