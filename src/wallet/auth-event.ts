import { endsWithin } from '@/platform/ends-within'
import type { AuthEvents } from '@/platform/wallet-service'
import { dynamicClient } from './client'

/** The service tells of tokens and people in events of their own, which may come after its answer. Waits for the next one, or until the time is over. */
export async function nextAuthEvent(event: keyof AuthEvents, ms: number): Promise<void> {
  const { auth } = dynamicClient
  let tell = () => {}
  const told = new Promise<void>((resolve) => (tell = resolve))
  auth.on(event, tell)
  await endsWithin(ms, told)
  auth.off(event, tell)
}
