import { createPublicKey, verify } from 'node:crypto'
import { VersionedTransaction } from '@solana/web3.js'
import { ChainError } from './chain-error'

const SPKI_ED25519 = Buffer.from('302a300506032b6570032100', 'hex')

export type ReadTransaction = {
  decoded: VersionedTransaction
  /** The bytes that are signed, exactly as they came. */
  message: Buffer
  /** The keys that must sign, in the order of the slots. */
  signers: string[]
  signatures: Buffer[]
}

export function readTransaction(bytes: Uint8Array): ReadTransaction {
  try {
    const decoded = VersionedTransaction.deserialize(bytes)
    const count = decoded.signatures.length
    const { staticAccountKeys, header } = decoded.message
    if (count !== header.numRequiredSignatures) throw new Error('The slots do not fit the header')
    return {
      decoded,
      message: Buffer.from(bytes.subarray(1 + count * 64)),
      signers: staticAccountKeys.slice(0, count).map(String),
      signatures: decoded.signatures.map((signature) => Buffer.from(signature)),
    }
  } catch {
    throw new ChainError('failed to deserialize the transaction', 'SanitizeFailure')
  }
}

/** Whether this key has signed exactly these bytes. */
export function isSignedBy(address: Uint8Array, message: Uint8Array, signature: Uint8Array): boolean {
  const key = createPublicKey({ key: Buffer.concat([SPKI_ED25519, address]), format: 'der', type: 'spki' })
  return signature.length === 64 && verify(null, message, key, signature)
}

/** Whether every key that must sign has done so. */
export const isSigned = ({ decoded, message, signatures }: ReadTransaction): boolean =>
  signatures.every((signature, place) => isSignedBy(decoded.message.staticAccountKeys[place]!.toBytes(), message, signature))

/** The transaction with one slot filled, whatever stood there; nothing if the key has no slot. */
export function withSignature({ signers, signatures, message }: ReadTransaction, address: string, signature: Uint8Array): Buffer | undefined {
  const place = signers.indexOf(address)
  if (place < 0) return undefined
  return Buffer.concat([Buffer.from([signatures.length]), ...signatures.map((old, at) => (at === place ? signature : old)), message])
}
