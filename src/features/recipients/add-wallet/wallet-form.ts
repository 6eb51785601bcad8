/*
 * Judges a wallet draft for the form; a single error is enough to withhold the values.
 */
import { isValidCryptoWalletAddress } from '../wallet-address'

export type WalletDraft = { address: string; name: string }

type Errors = Partial<Record<keyof WalletDraft, { type: 'validate' | 'required' }>>

export function addWalletRecipientResolver(draft: WalletDraft) {
  const errors: Errors = {}
  if (!isValidCryptoWalletAddress(draft.address)) errors.address = { type: 'validate' }
  if (!draft.name.trim()) errors.name = { type: 'required' }
  // A valid draft goes on untrimmed, because the screen trims it on submit.
  return Object.keys(errors).length ? { values: {}, errors } : { values: draft, errors: {} }
}
