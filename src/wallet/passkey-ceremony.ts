/*
 * Turns a passkey prompt into a promise that is sure to settle. The prompt's own answer, a new
 * session token, a reload of the web view and a time limit race each other, and the first one
 * decides. Whichever wins, the timers and the listener are removed.
 */
import { logLine, logWarning } from '@/platform/log'
import type { LoadState } from '@/platform/wallet-service'
import { dynamicClient } from './client'
import { DynamicRequestError } from './dynamic-error'

const LONGEST_MS = 120000
const LOOK_EVERY_MS = 250

/**
 * Waits for the system's prompt, which may never answer. A sign-in then counts by its new session token; a web app
 * that is loaded anew takes the ceremony with it.
 */
export async function settlePasskeyCeremony(operation: 'signInWithPasskey' | 'registerPasskey', ceremony: Promise<unknown>): Promise<void> {
  const { auth, sdk } = dynamicClient
  // Read before any waiting, because only a token that differs from this one counts as a new
  // session.
  const tokenBefore = auth.token
  const failure = (message: string) => new DynamicRequestError({ code: 'passkeyFailed', operation, message })
  let wonByToken = false
  let stop = () => {}

  const settled = new Promise<void>((resolve, reject) => {
    // Stays attached after another outcome has won, so a late rejection is logged and not left
    // unhandled.
    ceremony.then(
      () => resolve(),
      (error: unknown) => {
        if (wonByToken) logWarning('[dynamic] passkey ceremony rejected after token win', error)
        reject(error)
      },
    )
    const onLoadState = ({ status }: LoadState) => {
      if (status === 'ready') return
      logWarning('[passkey] webview reloaded mid-ceremony')
      reject(failure('Dynamic WebView reloaded during the passkey ceremony'))
    }
    const lookForToken = () => {
      if (!auth.token || auth.token === tokenBefore) return
      wonByToken = true
      logLine('[dynamic] passkey ceremony settled via token')
      resolve()
    }
    const giveUp = () => {
      logWarning('[passkey] settle timeout', LONGEST_MS)
      reject(failure('Passkey ceremony did not settle'))
    }
    // Only a sign-in can be told by a new token. For a registration there is no poll, and
    // clearInterval accepts undefined.
    const poll = operation === 'signInWithPasskey' ? setInterval(lookForToken, LOOK_EVERY_MS) : undefined
    const timer = setTimeout(giveUp, LONGEST_MS)
    sdk.on('loadStateChanged', onLoadState)
    stop = () => {
      clearInterval(poll)
      clearTimeout(timer)
      sdk.off('loadStateChanged', onLoadState)
    }
  })
  // The executor has already run by now, so stop is the real cleanup and no longer the empty
  // function.
  await settled.finally(() => stop())
}
