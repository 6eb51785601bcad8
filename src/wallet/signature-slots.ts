import type { PublicKey, VersionedTransaction } from '@solana/web3.js'

const SIGNATURE_BYTES = 64

/** A slot that nobody has signed holds zeros. */
export const isSigned = (signature: Uint8Array | undefined): signature is Uint8Array => Boolean(signature?.some((byte) => byte !== 0))

const placeOf = ({ message }: VersionedTransaction, key: PublicKey): number =>
  message.staticAccountKeys.slice(0, message.header.numRequiredSignatures).findIndex((signer) => signer.equals(key))

/** This key's signature, if it has signed. */
export function signatureBy(transaction: VersionedTransaction, key: PublicKey): Uint8Array | undefined {
  const signature = transaction.signatures[placeOf(transaction, key)]
  return isSigned(signature) ? signature : undefined
}

/** A slot that looks signed tells the service not to sponsor; the wallet's signature replaces what stands there. */
export function markSignedForNoSponsorship(transaction: VersionedTransaction, signer: PublicKey): boolean {
  const place = placeOf(transaction, signer)
  if (place < 0) return false
  transaction.signatures[place] = new Uint8Array(SIGNATURE_BYTES).fill(1)
  return true
}
