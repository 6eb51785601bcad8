import type { PersistOptions, StorageValue } from 'zustand/middleware'
import { logWarning } from './log'

type TextStorage = {
  getItem: (key: string) => Promise<string | null>
  setItem: (key: string, value: string) => Promise<void>
  removeItem: (key: string) => Promise<void>
}

export type Rules<State, Kept> = {
  /** The part of the store that the device keeps. */
  keep: (state: State) => Kept
  /** The store once the device has answered. `kept` comes from outside, or is absent; `now` may have been set meanwhile. */
  join: (kept: Partial<Kept> | undefined, now: State) => State
}

/** So soon that whoever pays right after the start can wait for the record. */
const ASK_AGAIN_MS = 500

/** A phone refuses while it is locked, and sometimes for a moment. Only the first refusal is news. */
async function untilGranted<T>(ask: () => Promise<T>, warn: (error: unknown) => void): Promise<T> {
  for (let isFirst = true; ; isFirst = false) {
    try {
      return await ask()
    } catch (error) {
      if (isFirst) warn(error)
    }
    await new Promise((resolve) => setTimeout(resolve, ASK_AGAIN_MS))
  }
}

/**
 * How a store is kept on the device:
 *
 *     create<Marks>()(persist(creator, persistedIn(secureStorage, 'marks', { keep, join })))
 *
 * What is set before the device has answered waits, so that it does not replace the record that is still to be read. A
 * storage that refuses breaks nothing: the store works on, and is read or written as soon as that can be done.
 */
export function persistedIn<State, Kept>(storage: TextStorage, name: string, { keep, join }: Rules<State, Kept>): PersistOptions<State, Kept> {
  let isRead = false
  /** Something has changed before the record was read. */
  let isWaiting = false
  let latest: StorageValue<Kept>

  const warn = (does: string) => (error: unknown) => logWarning(`[storage] ${name} cannot be ${does}`, error)
  const write = (record: StorageValue<Kept>) => {
    latest = record
    return untilGranted(async () => {
      if (latest === record) await storage.setItem(name, JSON.stringify(record))
    }, warn('kept'))
  }

  return {
    name,
    partialize: keep,
    storage: {
      getItem: async () => {
        const text = await untilGranted(() => storage.getItem(name), warn('read'))
        try {
          return JSON.parse(text ?? 'null') as StorageValue<Kept> | null
        } catch (error) {
          warn('understood')(error)
          return null
        }
      },
      setItem: (_, record) => {
        if (isRead) return write(record)
        isWaiting = true
        return undefined
      },
      removeItem: (key) => storage.removeItem(key).catch(warn('removed')),
    },
    merge: (kept, now) => {
      const joined = join((kept ?? undefined) as Partial<Kept> | undefined, now)
      isRead = true
      if (isWaiting) void write({ state: keep(joined), version: 0 })
      return joined
    },
  }
}
