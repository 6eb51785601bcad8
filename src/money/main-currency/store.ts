import { create } from 'zustand'
import { createJSONStorage, persist } from 'zustand/middleware'
import { logWarning } from '@/platform/log'
import { deleteItem, readItem, writeItem } from '@/platform/secure-storage'
import type { MainCurrencyCode } from '../formatting'

type MainCurrencyState = {
  /** null: the choice is automatic. */
  selected: MainCurrencyCode | null
  setSelected: (code: MainCurrencyCode) => void
}

const warn = (does: string) => (error: unknown) => {
  logWarning(`[money] The choice of the main currency cannot be ${does}`, error)
  return null
}

const storage = createJSONStorage<Pick<MainCurrencyState, 'selected'>>(() => ({
  getItem: (key) => readItem(key).catch(warn('read')),
  setItem: (key, value) => writeItem(key, value).catch(warn('kept')),
  removeItem: (key) => deleteItem(key).catch(warn('removed')),
}))

function storedChoice(kept: unknown): MainCurrencyCode | null {
  const selected = (kept as Partial<MainCurrencyState> | undefined)?.selected
  return selected === 'USD' || selected === 'EUR' ? selected : null
}

export const useMainCurrencyStore = create<MainCurrencyState>()(
  persist((set) => ({ selected: null, setSelected: (selected) => void set({ selected }) }), {
    name: 'main-currency-storage',
    storage,
    partialize: ({ selected }) => ({ selected }),
    // The stored choice arrives a moment after the start. One made meanwhile is newer.
    merge: (kept, now) => ({ ...now, selected: now.selected ?? storedChoice(kept) }),
  }),
)
