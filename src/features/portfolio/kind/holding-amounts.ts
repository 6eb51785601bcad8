/*
 * Picks and formats the two texts at the end of a holding's row. The format decides which amount
 * is the quantity and which the value, and so which currency or symbol goes with each.
 */
import type { MainCurrencyCode } from '@/money'
import { formatPortfolioAmount, formatPortfolioHoldingPrimary, formatPortfolioTokenAmount } from '../formatters'
import type { PortfolioHolding } from '../holdings'

export type HoldingAmountsOf = Pick<PortfolioHolding, 'symbol' | 'primaryAmount' | 'primaryCurrency' | 'secondaryAmount' | 'secondaryCurrency' | 'cryptoIcon'> &
  Partial<Pick<PortfolioHolding, 'holdingFormat'>>

/** What the person has, over what it is worth; for metals held as an investment the other way round. Null: not known yet. */
export function holdingAmounts(holding: HoldingAmountsOf, main: MainCurrencyCode): { upper: string | null; lower?: string | null } {
  const { symbol, primaryAmount, primaryCurrency, secondaryAmount, secondaryCurrency } = holding
  // Must come before the formatters, which are given known amounts only.
  if (primaryAmount === null) return { upper: null, lower: secondaryAmount }
  // An explicit format wins; without one, a coin icon makes it crypto and the rest is money.
  const format = holding.holdingFormat ?? (holding.cryptoIcon ? 'crypto' : 'fiat')
  if (format === 'commodity') {
    return {
      upper: formatPortfolioAmount(primaryAmount, primaryCurrency, main),
      lower: secondaryAmount && formatPortfolioTokenAmount(secondaryAmount, secondaryCurrency ?? symbol, main),
    }
  }
  // A missing second amount stays missing, so a token without a price gets no lower text, while
  // '0' is a non-empty string and is formatted.
  return {
    upper: formatPortfolioHoldingPrimary(primaryAmount, primaryCurrency, symbol, format !== 'fiat', main),
    lower: secondaryAmount && formatPortfolioAmount(secondaryAmount, secondaryCurrency ?? 'USD', main),
  }
}
