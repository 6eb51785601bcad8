import { useMemo } from 'react'
import { useWholeMoney } from '@/features/portfolio'
import { money, toMoney } from '@/money'
import { useDisplayCurrency } from '@/money/main-currency'
import { formatHomeAmount } from '../home-amount'
import { breakdownOf, totalUsd, type BreakdownKey } from './breakdown'

/** In the currency that is shown. */
export type HomeBalance = { amount: string; currency: string }

export type Balance = {
  /** Until all that belongs to the total is known, also after a failure. */
  isLoading: boolean
  total: HomeBalance
  breakdown: { key: BreakdownKey; value: string }[]
}

export function useBalance(): Balance {
  const { isKnown, portfolio, cardBalance } = useWholeMoney()
  const display = useDisplayCurrency()
  return useMemo(
    () => ({
      isLoading: !isKnown,
      total: { amount: toMoney(money(display.usdToDisplay(totalUsd(portfolio, cardBalance)))), currency: display.code },
      breakdown: breakdownOf(portfolio, cardBalance).map(({ key, amountUsd }) => ({ key, value: formatHomeAmount(amountUsd, display) })),
    }),
    [isKnown, portfolio, cardBalance, display],
  )
}
