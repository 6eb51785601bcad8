/*
 * Picks the amount at the head of the details sheet and the one that goes with it, if there is
 * one.
 */
import { formatFiatAmount, formatSignedTokenAmount, type MainCurrencyCode } from '@/money'
import { boughtLeg, formatTransactionAmount } from '../amounts'
import type { TransactionRowModel } from '../row-model'

/** Other than in lists, tokens stand above their value here. */
export function headerAmounts(row: TransactionRowModel, main: MainCurrencyCode): { amount: string; second: string | null } {
  const { kind, isPositive, spendingBalanceMove, secondaryAmount, secondaryCurrency } = row
  // Outgoing money gets a minus, except when it moves to the card.
  if (kind === 'swap' || !secondaryAmount || !secondaryCurrency) {
    const bought = boughtLeg(row, main)
    return { amount: formatTransactionAmount(row, { signed: !isPositive && !spendingBalanceMove }, main), second: bought && `+${bought}` }
  }
  // The row has the value first and the tokens second; here they trade places, so 2 SOL sent at
  // 150 read "-2 SOL", then "-$300".
  const sign = { signed: !isPositive, positive: isPositive }
  return { amount: formatSignedTokenAmount(secondaryAmount, secondaryCurrency, sign, main), second: formatFiatAmount(row.amount, row.currency, sign, main) }
}
