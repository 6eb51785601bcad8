import { create } from 'zustand'
import { persist } from 'zustand/middleware'
import { persistedIn } from '@/platform/persisted-in'
import { secureStorage } from '@/platform/secure-texts'
import type { MainCurrencyCode } from '../formatting'

type MainCurrencyState = {
  /** null: the choice is automatic. */
  selected: MainCurrencyCode | null
  setSelected: (code: MainCurrencyCode) => void
}

const isCurrency = (code: unknown): code is MainCurrencyCode => code === 'USD' || code === 'EUR'

export const useMainCurrencyStore = create<MainCurrencyState>()(
  persist(
    (set) => ({ selected: null, setSelected: (selected) => void set({ selected }) }),
    persistedIn(secureStorage, 'main-currency-storage', {
      keep: ({ selected }) => ({ selected }),
      // A choice made meanwhile is newer.
      join: (kept, now) => ({ ...now, selected: now.selected ?? (isCurrency(kept?.selected) ? kept.selected : null) }),
    }),
  ),
)
