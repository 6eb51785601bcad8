import { cardMoneyUsd, stablecoinFiat, type Portfolio } from '@/api'
import type { CardMoney } from '@/features/portfolio'
import { add, money, toMoney, type Decimal } from '@/money'

export type BreakdownKey = 'cash' | 'savings' | 'investments' | 'spending'

/** Null: not known. */
export type BreakdownLine = { key: BreakdownKey; amountUsd: string | null }

const cardUsd = (card: CardMoney): Decimal | null => (typeof card === 'string' ? null : money(cardMoneyUsd(card)))

/** What the person has in all, as far as it is known. */
export const totalUsd = (portfolio: Portfolio, card: CardMoney): string => toMoney(add(portfolio.totalMarketValueUsd, cardUsd(card)))

/** The parts of the total, the largest first. What is not known stands last. */
export function breakdownOf(portfolio: Portfolio | undefined, card: CardMoney): BreakdownLine[] {
  const cash = portfolio?.balances.filter(({ token }) => stablecoinFiat(token)).reduce((sum, { marketValueUsd }) => add(sum, marketValueUsd), money(0))
  const parts: [BreakdownKey, Decimal | null][] = [
    ['cash', cash ?? null],
    ['savings', money(0)],
    ['investments', cash ? money(portfolio?.totalMarketValueUsd).minus(cash) : null],
    ['spending', cardUsd(card)],
  ]
  return parts.sort(([, a], [, b]) => (a && b ? (b.comparedTo(a) ?? 0) : Number(!a) - Number(!b))).map(([key, amount]) => ({ key, amountUsd: amount && toMoney(amount) }))
}
