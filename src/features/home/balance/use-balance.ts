import { useMemo } from 'react'
import { useCardBalance, usePortfolio } from '@/api'
import { money, toMoney } from '@/money'
import { useDisplayCurrency } from '@/money/main-currency'
import { formatHomeAmount } from '../home-amount'
import { breakdownOf, totalUsd, type BreakdownKey } from './breakdown'

/** In the currency that is shown. */
export type HomeBalance = { amount: string; currency: string }

export type Balance = {
  /** Until the portfolio has come, also after a failure: what is unknown is not zero. */
  isLoading: boolean
  total: HomeBalance
  breakdown: { key: BreakdownKey; value: string }[]
}

export function useBalance(): Balance {
  const { data: portfolio } = usePortfolio()
  // Nobody asks for it without a card, so the total does not wait for it.
  const { data: cardBalance } = useCardBalance()
  const display = useDisplayCurrency()
  return useMemo(
    () => ({
      isLoading: !portfolio,
      total: { amount: toMoney(money(display.usdToDisplay(totalUsd(portfolio, cardBalance)))), currency: display.code },
      breakdown: breakdownOf(portfolio, cardBalance).map(({ key, amountUsd }) => ({ key, value: formatHomeAmount(amountUsd, display) })),
    }),
    [portfolio, cardBalance, display],
  )
}
