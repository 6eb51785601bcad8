import { createPublicKey, verify } from 'node:crypto'
import type { VersionedTransaction } from '@solana/web3.js'

const SPKI_ED25519 = Buffer.from('302a300506032b6570032100', 'hex')

/** Whether this key has signed exactly these bytes. */
export function isSignedBy(address: Uint8Array, message: Uint8Array, signature: Uint8Array): boolean {
  const key = createPublicKey({ key: Buffer.concat([SPKI_ED25519, address]), format: 'der', type: 'spki' })
  return signature.length === 64 && verify(null, message, key, signature)
}

/** Whether every key that must sign has done so. */
export function isSigned({ message, signatures }: VersionedTransaction): boolean {
  const bytes = message.serialize()
  const needed = message.staticAccountKeys.slice(0, message.header.numRequiredSignatures)
  return needed.every((key, place) => isSignedBy(key.toBytes(), bytes, signatures[place] ?? new Uint8Array()))
}
