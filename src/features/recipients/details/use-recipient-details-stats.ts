import { skipToken, useQuery } from '@tanstack/react-query'
import { useMemo } from 'react'
import { getCachedPortfolio, getRecipientStats, usePortfolio, type RecipientStats, type RecipientStatsQuery } from '@/api'
import { add, money, mul, toMoney, type MainCurrencyCode } from '@/money'
import { useDisplayCurrency } from '@/money/main-currency'
import type { SendRecipient } from '../recipient'

export type RecipientDetailsTotals = {
  /** In the currency that is shown. Absent while it is not known, also after a failure. */
  totalSent?: string
  /** Of friends only. */
  totalReceived?: string
  currency: MainCurrencyCode
}

/** By what the backend knows the recipient. None: there is nothing to ask. */
export function statsQueryOf(recipient: SendRecipient): RecipientStatsQuery | undefined {
  switch (recipient.kind) {
    case 'friend': {
      const { userId, tag, address } = recipient
      if (userId) return { userId }
      if (tag) return { username: tag.replace(/^@+/, '') }
      return address ? { address } : undefined
    }
    case 'cryptoWallet':
      return { address: recipient.address }
    case 'bankAccount':
      return recipient.contactId ? { contactId: recipient.contactId } : undefined
    case 'card':
      return undefined
  }
}

const NOTHING: RecipientStats = { sent: [], received: [] }

/** At today's prices. A token without one adds nothing. */
function worthUsd(entries: RecipientStats['sent']): string {
  const balances = getCachedPortfolio()?.balances ?? []
  const priceOf = (symbol: string) => balances.find(({ token }) => token === symbol)?.priceUsd
  return toMoney(entries.reduce((sum, { token, amount }) => add(sum, mul(amount, priceOf(token))), money(0)))
}

/** What has gone to a recipient so far, and come back. Asked anew each time the details open. */
export function useRecipientDetailsStats(recipient: SendRecipient, open: boolean): RecipientDetailsTotals {
  const query = statsQueryOf(recipient)
  const { data } = useQuery({ queryKey: ['recipient-stats', query], queryFn: query ? () => getRecipientStats(query) : skipToken, enabled: open, staleTime: 0 })
  const stats = query ? data : NOTHING
  // Totals that change with every price would look like payments, so only the first prices are waited for.
  const hasPrices = getCachedPortfolio() !== undefined
  usePortfolio(open && !hasPrices)
  const { code, usdToDisplay } = useDisplayCurrency()
  const isFriend = recipient.kind === 'friend'

  return useMemo(() => {
    const total = (entries: RecipientStats['sent'] | undefined) =>
      entries && (hasPrices || !entries.length) ? toMoney(money(usdToDisplay(worthUsd(entries)))) : undefined
    return { totalSent: total(stats?.sent), totalReceived: isFriend ? total(stats?.received) : undefined, currency: code }
  }, [stats, hasPrices, isFriend, code, usdToDisplay])
}
