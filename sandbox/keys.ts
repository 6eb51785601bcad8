import { createHash, createPrivateKey, createPublicKey, sign, type KeyObject } from 'node:crypto'
import { PublicKey } from '@solana/web3.js'

const PKCS8_ED25519 = Buffer.from('302e020100300506032b657004220420', 'hex')

export type Key = { address: string; bytes: Buffer; sign: (message: Uint8Array) => Buffer }

/** Works each answer out once. Only for what is the same in every world and takes long. */
export function once<T>(work: (name: string) => T): (name: string) => T {
  const known = new Map<string, T>()
  return (name) => {
    const answer = known.get(name) ?? work(name)
    known.set(name, answer)
    return answer
  }
}

/** The same name gives the same key in every run: "wallet/ada", "sponsor", "mint/USDC". */
export const keyNamed = once((name): Key => {
  const seed = createHash('sha256').update(`ulvera-sandbox/${name}`).digest()
  const secret: KeyObject = createPrivateKey({ key: Buffer.concat([PKCS8_ED25519, seed]), format: 'der', type: 'pkcs8' })
  const bytes = createPublicKey(secret).export({ format: 'der', type: 'spki' }).subarray(-32)
  return { address: new PublicKey(bytes).toBase58(), bytes, sign: (message) => sign(null, message, secret) }
})

/** An id that is the same in every run, in the form of a UUID. */
export function idNamed(name: string): string {
  const hex = createHash('sha256').update(`ulvera-sandbox/id/${name}`).digest('hex')
  return [hex.slice(0, 8), hex.slice(8, 12), `4${hex.slice(13, 16)}`, `a${hex.slice(17, 20)}`, hex.slice(20, 32)].join('-')
}

/** Digits that are the same in every run, for account and card numbers. */
export const digitsNamed = (name: string, count: number): string =>
  BigInt(`0x${createHash('sha256').update(name).digest('hex')}`)
    .toString()
    .slice(0, count)
