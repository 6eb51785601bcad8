export type WalletDevice = {
  id: string
  kind: 'phone' | 'watch'
  name: string
  /** As it is shown; null: the device has never paid. */
  lastTransaction: string | null
}

const DEVICES: readonly WalletDevice[] = [
  { id: 'pixel', kind: 'phone', name: 'Pixel', lastTransaction: null },
  { id: 'pixel-watch', kind: 'watch', name: 'Pixel Watch', lastTransaction: '01.01.2026' },
]

/** The wallet app tells nobody who carries a card, so these are always the same. */
export const getWalletDevices = (): readonly WalletDevice[] => DEVICES
