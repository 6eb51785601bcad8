import { PublicKey } from '@solana/web3.js'
import { once } from '../keys'

export const TOKEN_PROGRAM = new PublicKey('TokenkegQfeZyiNwAJbNbGKPFXCWuBvf9Ss623VQ5DA')
/** The newer of the two token programs. */
export const TOKEN_2022_PROGRAM = new PublicKey('TokenzQdBNbLqP5VEhdkAS6EPFLC1PHnBqCXEpPxuEb')
/** Creates the accounts in which tokens lie. */
export const ASSOCIATED_PROGRAM = new PublicKey('ATokenGPvbdGVxr1b2hvZbsiqW5xWH25efTNsLJA8knL')

const INITIALIZED = 1

const addressOf = once((parts) => {
  const [owner, program, mint] = parts.split(' ').map((part) => new PublicKey(part).toBytes())
  return PublicKey.findProgramAddressSync([owner!, program!, mint!], ASSOCIATED_PROGRAM)[0].toBase58()
})

/** Where an owner's tokens of one mint lie. */
export const tokenAccountOf = (owner: string, mint: string, program: PublicKey): string => addressOf(`${owner} ${program.toBase58()} ${mint}`)

/** The 165 bytes of a token account without delegate and close authority. */
export function tokenAccountData(mint: string, owner: string, amount: bigint): Buffer {
  const data = Buffer.alloc(165)
  data.set(new PublicKey(mint).toBytes(), 0)
  data.set(new PublicKey(owner).toBytes(), 32)
  data.writeBigUInt64LE(amount, 64)
  data[108] = INITIALIZED
  return data
}

export function readTokenAccount(data: Uint8Array): { mint: string; amount: bigint } | undefined {
  if (data.length < 165) return undefined
  return { mint: new PublicKey(data.subarray(0, 32)).toBase58(), amount: Buffer.from(data).readBigUInt64LE(64) }
}

/** The 82 bytes of a mint. */
export function mintData(authority: Uint8Array, supply: bigint, decimals: number): Buffer {
  const data = Buffer.alloc(82)
  data.writeUInt32LE(1, 0)
  data.set(authority, 4)
  data.writeBigUInt64LE(supply, 36)
  data[44] = decimals
  data[45] = INITIALIZED
  return data
}
