/*
 * Turns the card balance into spending power in dollars, converts it to the display currency and
 * hands it down with that currency's code.
 */
import { spendingPowerUsd, useCardBalance } from '@/api'
import { toMoney, money } from '@/money'
import { useDisplayCurrency } from '@/money/main-currency'
import { CardSpendingBalance } from './CardSpendingBalance'

/** What all cards together can spend. */
export function SpendingBalanceSection(actions: { onAddFunds: () => void; onRemoveFunds?: () => void }) {
  const { data: balance } = useCardBalance()
  const { code, usdToDisplay } = useDisplayCurrency()
  // The amount is worked out even while `balance` is undefined; `isLoading` marks it as not yet
  // real.
  return <CardSpendingBalance amount={toMoney(money(usdToDisplay(spendingPowerUsd(balance))))} currency={code} isLoading={!balance} {...actions} />
}
