/*
 * Remembers, in memory only, which cards were added to the wallet and which devices were removed
 * from it.
 */
import { create } from 'zustand'
import { getWalletDevices, type WalletDevice } from './wallet-devices'

type CardsStore = {
  /** Cards that were marked as added to the phone's wallet. */
  walletCardIds: string[]
  /** For all cards. */
  removedWalletDeviceIds: string[]
  addCardToWallet: (cardId: string) => void
  removeWalletDevice: (deviceId: string) => void
}

/**
 * An id that is already there gives back the same array, so nobody who selects it is drawn again.
 */
const withOne = (ids: string[], id: string): string[] => (ids.includes(id) ? ids : [...ids, id])

/** Until the app is closed. */
export const useCardsStore = create<CardsStore>()((set) => ({
  walletCardIds: [],
  removedWalletDeviceIds: [],
  addCardToWallet: (cardId) => set(({ walletCardIds }) => ({ walletCardIds: withOne(walletCardIds, cardId) })),
  removeWalletDevice: (deviceId) => set(({ removedWalletDeviceIds }) => ({ removedWalletDeviceIds: withOne(removedWalletDeviceIds, deviceId) })),
}))

/**
 * Filters outside the selector, which would otherwise return a new array each time and never
 * compare as equal.
 */
export function useWalletDevices(): WalletDevice[] {
  const removed = useCardsStore(({ removedWalletDeviceIds }) => removedWalletDeviceIds)
  return getWalletDevices().filter(({ id }) => !removed.includes(id))
}
