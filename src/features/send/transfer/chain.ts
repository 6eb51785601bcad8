import type { Connection } from '@solana/web3.js'
import { lostAfter, REQUEST_LOST_AFTER_MS } from '@/platform/http'
import { dynamicClient } from '@/wallet'

/** Asks the chain. Its library would wait for ever. */
export const askChain = <T>(question: (chain: Connection) => Promise<T>): Promise<T> =>
  lostAfter(REQUEST_LOST_AFTER_MS, question(dynamicClient.solana.getConnection('confirmed')))

/** What became of a transaction; a failed one has moved nothing. Undefined: the chain does not know it. */
export async function lookUpOnChain(signature: string): Promise<'succeeded' | 'failed' | undefined> {
  const { value } = await askChain((chain) => chain.getSignatureStatus(signature, { searchTransactionHistory: true }))
  return value ? (value.err ? 'failed' : 'succeeded') : undefined
}
