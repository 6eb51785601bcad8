import { useCallback } from 'react'
import { formatMoneyAmount } from '@/money'
import { useMainCurrencyCode } from '@/money/main-currency'

/** Writes amounts in the layout of the person's main currency. */
export function useReferralMoney(): (amount: string, currency: string) => string {
  const code = useMainCurrencyCode()
  return useCallback((amount, currency) => formatMoneyAmount(amount, currency, code), [code])
}
