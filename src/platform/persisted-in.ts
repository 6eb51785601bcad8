import type { PersistOptions, StorageValue } from 'zustand/middleware'
import { onAppStateChange } from './app-state'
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

/**
 * How a store is kept on the device:
 *
 *     create<Marks>()(persist(creator, persistedIn(secureStorage, 'marks', { keep, join })))
 *
 * What is set before the device has answered waits, so that it does not replace the record that is still to be read. A
 * storage that refuses breaks nothing: the store works on, and is read or written once more with the next change or return to the app.
 */
export function persistedIn<State, Kept>(storage: TextStorage, name: string, { keep, join }: Rules<State, Kept>): PersistOptions<State, Kept> {
  let isRead = false
  /** Changes that wait for the record. */
  let waiting = 0
  let tryAgain = () => {}
  /** The latest record, until the device has kept it. */
  let unkept: StorageValue<Kept> | null = null

  const warn = (does: string) => (error: unknown) => logWarning(`[storage] ${name} cannot be ${does}`, error)
  const write = async (record: StorageValue<Kept>) => {
    unkept = record
    try {
      await storage.setItem(name, JSON.stringify(record))
      if (unkept === record) unkept = null
    } catch (error) {
      warn('kept')(error)
    }
  }

  async function read(): Promise<string | null> {
    const before = waiting
    try {
      return await storage.getItem(name)
    } catch (error) {
      warn('read')(error)
    }
    if (waiting === before) await new Promise<void>((resolve) => (tryAgain = resolve))
    return read()
  }

  // A phone that was locked refuses no more once somebody uses it.
  onAppStateChange((state) => {
    if (state !== 'active') return
    tryAgain()
    if (unkept) void write(unkept)
  })

  return {
    name,
    partialize: keep,
    storage: {
      getItem: async () => {
        const text = await read()
        try {
          return JSON.parse(text ?? 'null') as StorageValue<Kept> | null
        } catch (error) {
          warn('understood')(error)
          return null
        }
      },
      setItem: (_, record) => {
        if (isRead) return write(record)
        waiting += 1
        return tryAgain()
      },
      removeItem: (key) => storage.removeItem(key).catch(warn('removed')),
    },
    merge: (kept, now) => {
      const joined = join((kept ?? undefined) as Partial<Kept> | undefined, now)
      isRead = true
      if (waiting) void write({ state: keep(joined), version: 0 })
      return joined
    },
  }
}
