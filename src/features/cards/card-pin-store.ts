import { create } from 'zustand'
import { persist } from 'zustand/middleware'
import { persistedIn } from '@/platform/persisted-in'
import { secureStorage } from '@/platform/secure-texts'

type CardPinState = {
  /** Cards issued on this device that still have no PIN. */
  pinPendingCardIds: string[]
  markPinPending: (cardId: string) => void
  clearPinPending: (cardId: string) => void
}

const together = (...lists: unknown[]): string[] => [...new Set(lists.flat().filter((id) => typeof id === 'string'))]

/** Outlasts a sign-out: the card still has no PIN when its owner comes back. */
export const useCardPinStore = create<CardPinState>()(
  persist(
    (set) => ({
      pinPendingCardIds: [],
      markPinPending: (cardId) => set(({ pinPendingCardIds }) => ({ pinPendingCardIds: together(pinPendingCardIds, cardId) })),
      clearPinPending: (cardId) =>
        set((now) => (now.pinPendingCardIds.includes(cardId) ? { pinPendingCardIds: now.pinPendingCardIds.filter((id) => id !== cardId) } : now)),
    }),
    persistedIn(secureStorage, 'card-pin-storage', {
      keep: ({ pinPendingCardIds }) => ({ pinPendingCardIds }),
      // A card may have been issued before the device has answered.
      join: (kept, now) => ({ ...now, pinPendingCardIds: together(kept?.pinPendingCardIds, now.pinPendingCardIds) }),
    }),
  ),
)
