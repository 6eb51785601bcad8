import type { PersistOptions, StorageValue } from 'zustand/middleware'
import { logWarning } from './log'

type TextStorage = {
  getItem: (key: string) => Promise<string | null>
  setItem: (key: string, value: string) => Promise<void>
  removeItem: (key: string) => Promise<void>
}

type Rules<State, Kept> = {
  /** The part of the store that the device keeps. */
  keep: (state: State) => Kept
  /** The store once the device has answered. `kept` comes from outside, or is absent; `now` may have been set meanwhile. */
  join: (kept: Partial<Kept> | undefined, now: State) => State
}

/**
 * How a store is kept on the device:
 *
 *     create<Marks>()(persist(creator, persistedIn(secureStorage, 'marks', { keep, join })))
 *
 * A storage that refuses breaks nothing. What is set before it has answered waits, so that it does not replace the
 * record that is still to be read.
 */
export function persistedIn<State, Kept>(storage: TextStorage, name: string, { keep, join }: Rules<State, Kept>): PersistOptions<State, Kept> {
  let isRead = false
  let isWaiting = false

  const without = (does: string) => (error: unknown) => {
    logWarning(`[storage] ${name} cannot be ${does}`, error)
    return null
  }
  const write = async (record: StorageValue<Kept>) => void (await storage.setItem(name, JSON.stringify(record)).catch(without('kept')))

  return {
    name,
    partialize: keep,
    storage: {
      getItem: async () => {
        try {
          return JSON.parse((await storage.getItem(name)) ?? 'null') as StorageValue<Kept> | null
        } catch (error) {
          return without('read')(error)
        }
      },
      setItem: (_, record) => {
        if (isRead) return write(record)
        isWaiting = true
      },
      removeItem: async () => void (await storage.removeItem(name).catch(without('removed'))),
    },
    merge: (kept, now) => {
      const joined = join((kept ?? undefined) as Partial<Kept> | undefined, now)
      isRead = true
      if (isWaiting) void write({ state: keep(joined), version: 0 })
      return joined
    },
  }
}
