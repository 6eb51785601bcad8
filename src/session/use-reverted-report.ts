import { useEffect, useRef } from 'react'
import { reportLogout } from '@/wallet'

/** Tells of somebody who was through and is asked for a step again although the session stands. */
export function useRevertedReport(onboardingComplete: boolean, isAuthenticated: boolean, details: Record<string, boolean>): void {
  const wasComplete = useRef(false)
  useEffect(() => {
    if (wasComplete.current && !onboardingComplete && isAuthenticated) reportLogout('onboarding_reverted', details)
    wasComplete.current = onboardingComplete
  })
}
