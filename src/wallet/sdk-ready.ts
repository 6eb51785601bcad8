import { dynamicClient } from './client'

const LOOK_EVERY_MS = 100

export async function waitForDynamicSdkReady(timeoutMs = 30000): Promise<void> {
  const start = Date.now()
  while (Date.now() - start < timeoutMs) {
    if (dynamicClient.sdk.loaded) return
    await new Promise((resolve) => setTimeout(resolve, LOOK_EVERY_MS))
  }
  throw new Error('dynamic_sdk_not_ready')
}
