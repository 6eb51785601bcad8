import { usePathname, useRouter } from 'expo-router'
import { useEffect, useEffectEvent, useReducer } from 'react'
import { findStepOrEndSession } from '@/features/onboarding'
import { onAppStateChange } from '@/platform/app-state'
import { logWarning } from '@/platform/log'
import { useIsServiceSilent, useSessionSkipStore } from '@/session'
import { resolveAuthenticatedUser, useAuthenticatedUser } from '@/wallet'

const TRY_AGAIN_AFTER_MS = 3000

/** The code screen goes on by itself. */
const WAITING_PLACES = ['/', '/sign-in']

/**
 * Takes somebody who is signed in to their next step, from the welcome screen or from the sign-in screen that lies over it.
 * Whoever is through is left to the session, which opens home. Tells whether they have waited for long.
 */
export function useResumedSteps(isSignedIn: boolean): boolean {
  const router = useRouter()
  const user = useAuthenticatedUser()
  const path = usePathname()
  const isWaiting = WAITING_PLACES.includes(path) && isSignedIn
  const isLate = useIsServiceSilent(isWaiting)
  const [attempt, tryAgain] = useReducer((count: number) => count + 1, 0)
  // It can tell why they wait. A sign-in page does nothing for them any more.
  const waitOnFirstPage = useEffectEvent(() => {
    if (path === '/sign-in') router.dismissTo('/(auth)')
  })

  useEffect(() => {
    if (!isWaiting) return
    let isCurrent = true
    let timer: ReturnType<typeof setTimeout> | undefined
    const resume = async () => {
      const person = await resolveAuthenticatedUser(user)
      const step = person && (await findStepOrEndSession(person))
      if (isCurrent && step) router.replace(step)
      return step
    }
    void resume()
      .catch((error) => {
        logWarning('[onb] the next step is not known', error)
        if (isCurrent) waitOnFirstPage()
      })
      .then((step) => {
        useSessionSkipStore.getState().setAuthInProgress(false)
        if (isCurrent && !step) timer = setTimeout(tryAgain, TRY_AGAIN_AFTER_MS)
      })
    const stopListening = onAppStateChange((state) => state === 'active' && tryAgain())
    return () => {
      isCurrent = false
      clearTimeout(timer)
      stopListening()
    }
  }, [isWaiting, user, attempt, router])

  useEffect(() => {
    if (isLate) waitOnFirstPage()
  }, [isLate, path])

  return isLate
}
