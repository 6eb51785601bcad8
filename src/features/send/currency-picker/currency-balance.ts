/*
 * Turns a currency's balance into text: crypto with its symbol, the rest as money.
 */
import type { TokenOption } from '@/api'
import { formatMoneyAmount, formatTokenAmount } from '@/money'

export const formatSendCurrencyBalance = ({ kind, balance, symbol, currencyCode }: TokenOption): string =>
  kind === 'crypto' ? formatTokenAmount(balance, symbol) : formatMoneyAmount(balance, currencyCode)
