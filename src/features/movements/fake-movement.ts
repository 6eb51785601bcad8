import type { TransactionHistoryItem } from '@/api'

/** Two dollars to somebody on the 5th of July 2025, at five past nine, but for what is given. */
export const movement = (changes: Partial<TransactionHistoryItem>): TransactionHistoryItem => ({
  id: 'mv-1',
  type: 'p2p_send',
  status: 'completed',
  amount: '2',
  token: 'USDC',
  createdAt: new Date(2025, 6, 5, 9, 5).toISOString(),
  ...changes,
})
