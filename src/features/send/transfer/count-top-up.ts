import { recordCardTopUp, snapshotCardBalance } from '@/api'
import { money } from '@/money'

/**
 * Call it before the money leaves, and what it gives when it has arrived: the balance of that first moment counts,
 * since a later one may hold the top-up already. In US dollars.
 */
export function watchCardTopUp(): (amount: string) => void {
  const before = snapshotCardBalance()
  let isCounted = false
  return (amount) => {
    if (!isCounted) recordCardTopUp(money(amount).times(100).decimalPlaces(0).toNumber(), before)
    isCounted = true
  }
}
