/*
 * Takes a referral claim and pushes the result page once it is submitted. Both pages ask
 * getPasscodeLocally for the passcode with the same 'referral-claim-signing' argument.
 */
import { useRouter } from 'expo-router'
import { ReferralClaimScreen } from '@/features/referral/screens'
import { useGoBack } from '@/navigation'
import { getPasscodeLocally } from '@/session'

export default function ProfileReferralClaimRoute() {
  const router = useRouter()
  return (
    <ReferralClaimScreen
      onBack={useGoBack()}
      onSubmitted={() => router.push('/profile/referral/claim-result')}
      resolvePasscode={() => getPasscodeLocally('referral-claim-signing')}
    />
  )
}
