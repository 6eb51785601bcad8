import type { Connection } from '@solana/web3.js'
import bs58 from 'bs58'
import { getTokenBySymbol } from '@/api'
import { money, type MoneyInput } from '@/money'
import { fromBase64 } from '@/platform/base64'
import { lostAfter, REQUEST_LOST_AFTER_MS } from '@/platform/http'
import { loadSolana } from '@/platform/solana'
import { dynamicClient, getSolWallet } from '@/wallet'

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

/** Whether the wallet has as many dollars. The chain knows of them before the backend does. While nobody can tell, it has. */
export async function holdsDollars(amount: MoneyInput): Promise<boolean> {
  const [mint, owner] = [getTokenBySymbol('USDC')?.mint, getSolWallet()?.address]
  if (!mint || !owner) return true
  const { getAssociatedTokenAddressSync, PublicKey } = await loadSolana()
  const account = getAssociatedTokenAddressSync(new PublicKey(mint), new PublicKey(owner))
  const held = await askChain((chain) => chain.getTokenAccountBalance(account)).catch(() => undefined)
  return !held || money(held.value.amount).shiftedBy(-held.value.decimals).gte(money(amount))
}
