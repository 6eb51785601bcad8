import { useEffect, useRef, useState } from 'react'
import { useDynamicErrorToast } from '@/failures'
import { logLine } from '@/platform/log'
import { useSessionSkipStore } from '@/session'
import { dynamicClient } from '@/wallet'
import { signInWithApple, signInWithGoogle, signInWithPasskey } from './actions'

const WAYS = { google: signInWithGoogle, apple: signInWithApple, passkey: signInWithPasskey }

export type SignInWay = keyof typeof WAYS

/** Runs one sign-in at a time. `running` names it; "code" is a code on its way. */
export function useSignIn(isSignUp: boolean) {
  const toast = useDynamicErrorToast()
  const [running, setRunning] = useState<SignInWay | 'code' | null>(null)
  const isBusy = useRef(false)
  const { setSignUpIntent, setAuthInProgress, beginInteractiveOnboarding } = useSessionSkipStore.getState()

  useEffect(() => setSignUpIntent(isSignUp), [isSignUp, setSignUpIntent])

  // Whoever leaves in the middle finds the welcome page, not a splash that waits for them.
  const latest = useRef(running)
  useEffect(() => {
    latest.current = running
  })
  useEffect(
    () => () => {
      if (!latest.current || latest.current === 'code' || dynamicClient.auth.token) return
      logLine(`[${latest.current}] screen unmounted mid-ceremony without token — clearing authInProgress`)
      setAuthInProgress(false)
    },
    [setAuthInProgress],
  )

  const begin = (what: typeof running) => {
    isBusy.current = true
    setRunning(what)
    toast.dismiss()
    beginInteractiveOnboarding()
  }
  const end = () => {
    isBusy.current = false
    setRunning(null)
  }

  return {
    toast,
    running,

    sendCode: async (send: () => Promise<void>) => {
      if (isBusy.current) return
      begin('code')
      await send().catch(toast.showError)
      end()
    },

    /** After a success the screen stays busy: the welcome screen beneath takes it away once the person is known. */
    signInWith: async (way: SignInWay) => {
      logLine(`[${way}] button pressed`, { isBusy: isBusy.current, running })
      if (isBusy.current) return
      begin(way)
      setAuthInProgress(true)
      try {
        await WAYS[way]()
        logLine(`[${way}] sign-in resolved — waiting for redirect`, { hasToken: Boolean(dynamicClient.auth.token) })
      } catch (failure) {
        logLine(`[${way}] sign-in rejected`, failure)
        // Also when the screen has been left meanwhile.
        setAuthInProgress(false)
        end()
        toast.showError(failure)
      }
    },
  }
}
