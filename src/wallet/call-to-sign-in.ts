import { lostAfter, REQUEST_LOST_AFTER_MS } from '@/platform/http'
import { nextAuthEvent } from './auth-event'
import { callDynamic } from './call-dynamic'
import { dynamicClient } from './client'
import { DynamicRequestError } from './dynamic-error'

const TOKEN_FOLLOWS_WITHIN_MS = 500

let hasGoneOut = false

/** Whether anybody has tried to sign in since the app started. A session from before that is one that the device had kept. */
export const hasTriedToSignIn = (): boolean => hasGoneOut

/**
 * Runs a call that signs somebody in. Until the service has loaded, nobody knows of a session that the device has kept,
 * and the call would go out with it and change its owner's account. So it waits, and gives way to the owner.
 */
export function callToSignIn<T>(operation: string, run: () => Promise<T>): Promise<T> {
  return callDynamic(operation, async () => {
    const { auth, sdk } = dynamicClient
    if (!sdk.loaded) {
      await lostAfter(REQUEST_LOST_AFTER_MS, sdk.waitForReady())
      if (!auth.token) await nextAuthEvent('tokenChanged', TOKEN_FOLLOWS_WITHIN_MS)
    }
    if (auth.token) throw new DynamicRequestError({ code: 'socialAuthCancelled', operation, message: 'Somebody is signed in already' })
    hasGoneOut = true
    return run()
  })
}
