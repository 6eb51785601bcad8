import { Redirect } from 'expo-router'
import { useState } from 'react'
import { useMe } from '@/api'
import { ReferralCodeScreen } from '@/features/onboarding/screens'
import { REFERRAL_DISABLED } from '@/platform/feature-flags'

export default function ReferralCodeRoute() {
  const { data: me } = useMe(false)
  // Decided once: the code that this very page binds does not take it away.
  const [isOver] = useState(REFERRAL_DISABLED || me?.referralCodeApplied === true)
  return isOver ? <Redirect href="/" /> : <ReferralCodeScreen />
}
