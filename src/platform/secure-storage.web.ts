import type * as phone from './secure-storage'
import { onPlayedChange, played } from './device.web'

/** Items that refuse, or give no answer as long as they are named, by key, separated by blanks; "*" stands for all. */
const storage = played('secureStorage', { refuses: '', hangs: '' })

const PREFIX = 'secure/'
const names = (list: string, key: string) => list.split(/\s+/).some((entry) => entry === '*' || entry === key)

async function open(key: string): Promise<void> {
  while (names(storage.hangs, key)) {
    await new Promise<void>((goOn) => {
      const stop = onPlayedChange(() => {
        stop()
        goOn()
      })
    })
  }
  if (names(storage.refuses, key)) throw new Error(`The secure storage refuses "${key}"`)
}

/** What a phone's storage keeps beside the value, so that a scenario can look it up. */
type Kept = { value: string; options: phone.ItemOptions | null }

export const ONLY_WHILE_UNLOCKED: typeof phone.ONLY_WHILE_UNLOCKED = { keychainAccessible: 6 }

export const readItem: typeof phone.readItem = async (key) => {
  await open(key)
  const kept = localStorage.getItem(PREFIX + key)
  return kept === null ? null : (JSON.parse(kept) as Kept).value
}

export const writeItem: typeof phone.writeItem = async (key, value, options) => {
  await open(key)
  localStorage.setItem(PREFIX + key, JSON.stringify({ value, options: options ?? null } satisfies Kept))
}

export const deleteItem: typeof phone.deleteItem = async (key) => {
  await open(key)
  localStorage.removeItem(PREFIX + key)
}
