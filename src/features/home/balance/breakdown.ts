import { cardMoneyUsd, type Portfolio } from '@/api'
import { getPortfolioData, type CardMoney } from '@/features/portfolio'
import { add, money, toMoney } from '@/money'

export type BreakdownKey = 'cash' | 'savings' | 'investments' | 'spending'

/** Null: not known. Absent: held, but nothing of it has a price. */
export type BreakdownLine = { key: BreakdownKey; amountUsd?: string | null }

const cardUsd = (card: CardMoney): string | null => (typeof card === 'string' ? null : cardMoneyUsd(card))

/** What the person has in all, as far as it is known. */
export const totalUsd = (portfolio: Portfolio, card: CardMoney): string => toMoney(add(portfolio.totalMarketValueUsd, cardUsd(card)))

/** The parts of the total, the largest first. What is not known stands last. */
export function breakdownOf(portfolio: Portfolio | undefined, card: CardMoney): BreakdownLine[] {
  // Without the tokens, all that is no money is one kind.
  const [cash, investments] = portfolio ? getPortfolioData(portfolio, undefined, []).assets.map(({ amount }) => amount) : [null, null]
  const parts: BreakdownLine[] = [
    { key: 'cash', amountUsd: cash },
    { key: 'savings', amountUsd: '0' },
    { key: 'investments', amountUsd: investments },
    { key: 'spending', amountUsd: cardUsd(card) },
  ]
  return parts.sort(({ amountUsd: a }, { amountUsd: b }) => (a && b ? (money(b).comparedTo(money(a)) ?? 0) : Number(!a) - Number(!b)))
}
