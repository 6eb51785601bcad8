import type { PersistOptions } from 'zustand/middleware'
import { persistedIn, type Rules } from '@/platform/persisted-in'
import { secureStorage } from '@/platform/secure-texts'
import { countCleanUps } from './session-end'

/** `persistedIn` for what belongs to one person. What could not be read before their session ended is gone with it. */
export function personalRecord<State, Kept>(name: string, { keep, join }: Rules<State, Kept>): PersistOptions<State, Kept> {
  const before = countCleanUps()
  let isRead = false
  return persistedIn(secureStorage, name, {
    keep,
    join: (kept, now) => {
      const isLeftBehind = !isRead && countCleanUps() !== before
      isRead = true
      return join(isLeftBehind ? undefined : kept, now)
    },
  })
}
