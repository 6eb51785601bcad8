import { Redirect, useRouter } from 'expo-router'
import { useState } from 'react'
import { useReferralStore } from '@/features/referral'
import { ReferralClaimResultScreen } from '@/features/referral/screens'
import { getPasscodeLocally } from '@/session'

export default function ProfileReferralClaimResultRoute() {
  const router = useRouter()
  const [hasClaim] = useState(() => useReferralStore.getState().claim.state !== 'idle')
  if (!hasClaim) return <Redirect href="/profile/referral" />
  return <ReferralClaimResultScreen onDone={() => router.dismissTo('/profile/referral')} resolvePasscode={() => getPasscodeLocally('referral-claim-signing')} />
}
