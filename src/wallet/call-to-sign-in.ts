import { lostAfter, REQUEST_LOST_AFTER_MS } from '@/platform/http'
import { callDynamic } from './call-dynamic'
import { dynamicClient } from './client'
import { DynamicRequestError } from './dynamic-error'
import { keptSessionKnown } from './sdk-ready'
import { loadIfNeeded } from './service-load'

let hasGoneOut = false

/** Whether anybody has tried to sign in since the app started. A session from before that is one that the device had kept. */
export const hasTriedToSignIn = (): boolean => hasGoneOut

/**
 * Runs a call that signs somebody in. With a session that the device has kept it would change its owner's account, so it
 * waits until that is known, and gives way to the owner.
 */
export function callToSignIn<T>(operation: string, run: () => Promise<T>): Promise<T> {
  return callDynamic(operation, async () => {
    loadIfNeeded()
    await lostAfter(REQUEST_LOST_AFTER_MS, keptSessionKnown())
    if (dynamicClient.auth.token) throw new DynamicRequestError({ code: 'socialAuthCancelled', operation, message: 'Somebody is signed in already' })
    hasGoneOut = true
    return run()
  })
}
