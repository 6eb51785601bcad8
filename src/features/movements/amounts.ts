import { formatFiatAmount, formatMoneyAmount, formatSignedTokenAmount, formatTokenAmount, money, toMoney, type MainCurrencyCode, type SignedAmountOptions } from '@/money'
import type { FiatDisplay } from '@/money/main-currency'
import type { AmountDisplay, TransactionRowModel } from './row-model'

/** A row in US dollars, converted; any other as it is. */
export function applyDisplayCurrency(row: TransactionRowModel, { code, usdToDisplay }: FiatDisplay): TransactionRowModel {
  const isConverted = code !== 'USD' && row.kind !== 'swap' && !row.hideAmount && row.amountDisplay === 'fiat' && row.currency === 'USD'
  return isConverted ? { ...row, amount: toMoney(money(usdToDisplay(row.amount))), currency: code } : row
}

/** The row knows whether money came in; `signed` says whether the text shows it. */
export function formatTransactionAmount(row: TransactionRowModel, options: SignedAmountOptions = {}, mainCurrency?: MainCurrencyCode): string {
  const format = row.amountDisplay === 'token' ? formatSignedTokenAmount : formatFiatAmount
  return format(row.amount, row.currency, { ...options, positive: row.isPositive }, mainCurrency)
}

export const formatSwapLeg = (amount: string, currency: string, display: AmountDisplay, mainCurrency?: MainCurrencyCode): string =>
  (display === 'fiat' ? formatMoneyAmount : formatTokenAmount)(amount, currency, mainCurrency)

/** What an exchange gave, once it is known. */
export function boughtLeg(row: TransactionRowModel, main: MainCurrencyCode): string | null {
  const { kind, secondaryAmount, secondaryCurrency, secondaryAmountDisplay = 'token' } = row
  return kind === 'swap' && secondaryAmount && secondaryCurrency ? formatSwapLeg(secondaryAmount, secondaryCurrency, secondaryAmountDisplay, main) : null
}
