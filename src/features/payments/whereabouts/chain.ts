import type { Connection } from '@solana/web3.js'
import bs58 from 'bs58'
import { getTokenBySymbol } from '@/api'
import { money, type MoneyInput } from '@/money'
import { fromBase64 } from '@/platform/base64'
import { lostAfter, REQUEST_LOST_AFTER_MS } from '@/platform/http'
import { loadSolana } from '@/platform/solana'
import { dynamicClient, getSolWallet } from '@/wallet'
import type { Seen } from './trace'

/** Asks the chain, whose library would wait for ever. */
export const askChain = <T>(question: (chain: Connection) => Promise<T>): Promise<T> =>
  lostAfter(REQUEST_LOST_AFTER_MS, question(dynamicClient.solana.getConnection('confirmed')))

/** A transaction in base64 is known by its first signature: the sponsor's, where there is one. */
export async function signatureOf(transaction: string): Promise<string> {
  const { VersionedTransaction } = await loadSolana()
  return bs58.encode(VersionedTransaction.deserialize(fromBase64(transaction)).signatures[0]!)
}

/** What became of a transaction; null if the chain does not know it. One with an `err` has moved nothing. */
export const lookUpOnChain = async (signature: string) => (await askChain((chain) => chain.getSignatureStatus(signature, { searchTransactionHistory: true }))).value

/** What the backend tells of a transaction. "confirmed" counts more than the status. */
type Told = { status: string; confirmed?: boolean }

export const isCompleted = ({ status, confirmed }: Told): boolean => confirmed || status === 'completed'
export const hasFailed = <T extends Told>(told: T): told is T & { status: 'failed' | 'refunded' } => told.status === 'failed' || told.status === 'refunded'

/** One look at a transaction. Where it can land no more and the chain's node does not know it, the backend decides: a node may be late, or have no history. */
export async function lookFor(signature: string, isExpired: boolean, askBackend: () => Promise<Told | undefined>): Promise<Seen> {
  const seen = await lookUpOnChain(signature)
  if (seen && !seen.err) return { status: 'completed' }
  if (seen || !isExpired) return { status: isExpired ? 'failed' : 'unknown' }
  const told = await askBackend()
  return { status: !told || hasFailed(told) ? 'failed' : isCompleted(told) ? 'completed' : 'pending' }
}

/** Whether the wallet has as many dollars. The chain knows of them before the backend does. While nobody can tell, it has. */
export async function holdsDollars(amount: MoneyInput): Promise<boolean> {
  const [mint, owner] = [getTokenBySymbol('USDC')?.mint, getSolWallet()?.address]
  if (!mint || !owner) return true
  const { getAssociatedTokenAddressSync, PublicKey } = await loadSolana()
  const account = getAssociatedTokenAddressSync(new PublicKey(mint), new PublicKey(owner))
  const held = await askChain((chain) => chain.getTokenAccountBalance(account)).catch(() => undefined)
  return !held || money(held.value.amount).shiftedBy(-held.value.decimals).gte(money(amount))
}
