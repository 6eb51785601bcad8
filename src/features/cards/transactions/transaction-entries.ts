import { cardTransactionAt, type CardTransaction } from '@/api'

/** With the time by which lists sort it. */
export type CardTransactionEntry = { at: string; dto: CardTransaction }

/** The backend lists the newest first. What has no time stands beside its neighbour. */
export function cardTransactionEntries(transactions: readonly CardTransaction[]): CardTransactionEntry[] {
  const times = transactions.map(cardTransactionAt)
  const besideNeighbour = (index: number): string => {
    const neighbour = times.slice(index + 1).find(Boolean) ?? times.slice(0, index).findLast(Boolean) ?? ''
    const time = Date.parse(neighbour)
    return new Date(Number.isNaN(time) ? Date.now() : time - 1).toISOString()
  }
  return transactions.map((dto, index) => ({ at: times[index] || besideNeighbour(index), dto }))
}
