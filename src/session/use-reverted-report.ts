import { useEffect, useRef } from 'react'
import { reportLogout } from '@/wallet'
import { useSignedOutSideHeld } from './signed-out-side'

/** Tells of somebody who was through and is asked for a step again although the session stands. */
export function useRevertedReport(onboardingComplete: boolean, isAuthenticated: boolean, details: Record<string, boolean>): void {
  const wasComplete = useRef(false)
  const isHeld = useSignedOutSideHeld()
  useEffect(() => {
    if (wasComplete.current && !onboardingComplete && isAuthenticated) reportLogout('onboarding_reverted', details)
    // Between two steps somebody may look as if they were through.
    wasComplete.current = onboardingComplete && !isHeld
  })
}
