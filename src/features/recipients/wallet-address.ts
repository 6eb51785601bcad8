import bs58 from 'bs58'
import type { CryptoWalletRecipient } from './recipient'

const KEY_BYTES = 32
const LONGEST_KEY_TEXT = 44

/** A Solana address is base58 text for one key. This runs at every letter, so the chain's library stays out of it. */
export function isValidCryptoWalletAddress(text: string): boolean {
  const address = text.trim()
  return address.length <= LONGEST_KEY_TEXT && bs58.decodeUnsafe(address)?.length === KEY_BYTES
}

/** One character shorter than elsewhere in the app. */
export const shortenAddress = (address: string): string => (address.length > 9 ? `${address.slice(0, 4)}…${address.slice(-4)}` : address)

/** An address that was typed or scanned. */
export function cryptoWalletRecipientFromAddress(text: string, title: string): CryptoWalletRecipient {
  const address = text.trim()
  return { id: `crypto-wallet-input-${address}`, kind: 'cryptoWallet', title, subtitle: address, address }
}
