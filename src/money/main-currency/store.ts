import { create } from 'zustand'
import { persist } from 'zustand/middleware'
import { persistedIn } from '@/platform/persisted-in'
import { secureStorage } from '@/platform/secure-texts'
import type { MainCurrencyCode } from '../formatting'

export type CurrencyChoice = {
  /** null: the choice is automatic. */
  selected: MainCurrencyCode | null
  /** What the person's record gave last. It holds while the record is not there. */
  fromRecord: MainCurrencyCode | null
}

type MainCurrencyState = CurrencyChoice & {
  setSelected: (code: MainCurrencyCode) => void
}

const currencyIn = (kept: unknown): MainCurrencyCode | null => (kept === 'USD' || kept === 'EUR' ? kept : null)

export const useMainCurrencyStore = create<MainCurrencyState>()(
  persist(
    (set) => ({ selected: null, fromRecord: null, setSelected: (selected) => void set({ selected }) }),
    persistedIn(secureStorage, 'main-currency-storage', {
      keep: ({ selected, fromRecord }) => ({ selected, fromRecord }),
      // What came meanwhile is newer.
      join: (kept, now) => ({ ...now, selected: now.selected ?? currencyIn(kept?.selected), fromRecord: now.fromRecord ?? currencyIn(kept?.fromRecord) }),
    }),
  ),
)
