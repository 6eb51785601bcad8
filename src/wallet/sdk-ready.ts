import { CodedError } from '@/platform/coded-error'
import { nextAuthEvent } from './auth-event'
import { dynamicClient } from './client'

const LOOK_EVERY_MS = 100
const TOKEN_FOLLOWS_WITHIN_MS = 500

export async function waitForDynamicSdkReady(timeoutMs = 30000): Promise<void> {
  const start = Date.now()
  while (Date.now() - start < timeoutMs) {
    if (dynamicClient.sdk.loaded) return
    await new Promise((resolve) => setTimeout(resolve, LOOK_EVERY_MS))
  }
  throw new CodedError('dynamic_sdk_not_ready')
}

/** Until the service has loaded, nobody knows of a session that the device has kept. Waits as long as it takes. */
export async function keptSessionKnown(): Promise<void> {
  const { auth, sdk } = dynamicClient
  if (sdk.loaded) return
  await sdk.waitForReady()
  if (!auth.token) await nextAuthEvent('tokenChanged', TOKEN_FOLLOWS_WITHIN_MS)
}
