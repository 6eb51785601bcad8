import { useMemo } from 'react'
import { CARD_SPEND_WINDOW_MS, useCardTransactionsQuery, type CardTransaction } from '@/api'
import { add, Decimal, div, money, toMoney } from '@/money'

/** In US dollars. Counts from the moment of paying, whenever the merchant collects. */
export function spentLast30Days(transactions: readonly CardTransaction[], now = Date.now()): string {
  const start = now - CARD_SPEND_WINDOW_MS
  const cents = transactions
    .filter(({ type, status, authorizedAt }) => type === 'spend' && ['pending', 'completed'].includes(status) && Date.parse(authorizedAt ?? '') >= start)
    .reduce((sum, { amount }) => add(sum, money(amount).abs()), new Decimal(0))
  return toMoney(div(cents, 100))
}

/** Nothing while it is unknown. */
export function useCardSpent(cardId?: string): string | undefined {
  const { data } = useCardTransactionsQuery(cardId)
  return useMemo(() => data && spentLast30Days(data), [data])
}
