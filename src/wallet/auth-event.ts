import { endsWithin } from '@/platform/ends-within'
import type { AuthEvents } from '@/platform/wallet-service'
import { dynamicClient } from './client'

type Source<Event> = { on: (event: Event, listener: () => void) => void; off: (event: Event, listener: () => void) => void }

async function nextOf<Event>(source: Source<Event>, event: Event, ms: number): Promise<void> {
  let tell = () => {}
  const told = new Promise<void>((resolve) => (tell = resolve))
  source.on(event, tell)
  await endsWithin(ms, told)
  source.off(event, tell)
}

/** The service tells of tokens and people in events of their own, which may come after its answer. Waits for the next one, or until the time is over. */
export const nextAuthEvent = (event: keyof AuthEvents, ms: number): Promise<void> => nextOf(dynamicClient.auth, event, ms)

/** The same for the person's wallets. */
export const nextWalletList = (ms: number): Promise<void> => nextOf(dynamicClient.wallets, 'userWalletsChanged', ms)
