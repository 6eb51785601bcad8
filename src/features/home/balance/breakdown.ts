import { cardMoneyUsd, stablecoinFiat, type CardBalance, type Portfolio } from '@/api'
import { add, money, toMoney, type Decimal } from '@/money'

export type BreakdownKey = 'cash' | 'savings' | 'investments' | 'spending'

export type BreakdownLine = { key: BreakdownKey; amountUsd: string }

/** What the person has in all. */
export const totalUsd = (portfolio: Portfolio | undefined, cardBalance: CardBalance | undefined): string =>
  toMoney(add(portfolio?.totalMarketValueUsd, cardMoneyUsd(cardBalance)))

/** The parts of the total, the largest first. */
export function breakdownOf(portfolio: Portfolio | undefined, cardBalance: CardBalance | undefined): BreakdownLine[] {
  const cash = (portfolio?.balances ?? [])
    .filter(({ token }) => stablecoinFiat(token))
    .reduce((sum, { marketValueUsd }) => add(sum, marketValueUsd), money(0))
  const parts: [BreakdownKey, Decimal][] = [
    ['cash', cash],
    ['savings', money(0)],
    ['investments', money(portfolio?.totalMarketValueUsd).minus(cash)],
    ['spending', money(cardMoneyUsd(cardBalance))],
  ]
  return parts.sort(([, a], [, b]) => b.comparedTo(a) ?? 0).map(([key, amount]) => ({ key, amountUsd: toMoney(amount) }))
}
