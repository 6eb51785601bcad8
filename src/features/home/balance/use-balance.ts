import { useWholeMoney, type MissingMoney } from '@/features/portfolio'
import { money, toMoney } from '@/money'
import { useDisplayCurrency } from '@/money/main-currency'
import { formatHomeAmount } from '../home-amount'
import { breakdownOf, totalUsd, type BreakdownKey } from './breakdown'

/** In the currency that is shown. */
export type HomeBalance = { amount: string; currency: string }

/** Null: not known yet. */
export type Balance = {
  total: HomeBalance | null
  missing?: MissingMoney
  /** Without a value: held, but nothing of it has a price. */
  breakdown: { key: BreakdownKey; value?: string | null }[]
}

export function useBalance(): Balance {
  const { portfolio, card, isCurrencyKnown, isTotalKnown, missing } = useWholeMoney()
  const display = useDisplayCurrency()
  return {
    total: portfolio && isTotalKnown ? { amount: toMoney(money(display.usdToDisplay(totalUsd(portfolio, card)))), currency: display.code } : null,
    missing,
    breakdown: breakdownOf(portfolio, card).map(({ key, amountUsd }) => ({
      key,
      value: isCurrencyKnown ? amountUsd && formatHomeAmount(amountUsd, display) : null,
    })),
  }
}
