import type { SwapQuote, TokenOption } from '@/api'
import { div, formatAmountDisplay, formatMoneyAmount, formatTokenAmount, formatTokenBalance, isPositive, money, type AmountSeparators, type MoneyInput } from '@/money'
import type { SwapQuoteSnapshot } from './session-store'

type Shown = Pick<TokenOption, 'kind' | 'symbol' | 'currencyCode'>

export function formatSwapAmount(amount: MoneyInput, { kind, symbol, currencyCode }: Shown, withSymbol = false): string {
  if (kind === 'fiat') return formatMoneyAmount(amount, currencyCode)
  return withSymbol ? formatTokenAmount(amount, symbol) : formatTokenBalance(amount)
}

/** What is given shows every digit that was typed. */
export const formatSwapGiveAmount = (amount: string, { kind, symbol, currencyCode }: Shown, separators: AmountSeparators): string =>
  kind === 'fiat' ? formatMoneyAmount(amount, currencyCode) : `${formatAmountDisplay(amount, separators)} ${symbol}`

export const formatSwapFeeLabel = (fee: MoneyInput, symbol: string): string => `${formatTokenAmount(fee, symbol)} Fee`

/** Empty without a price. */
export function formatSwapRateLabel({ from, to, result: { fromAmount, toAmount } }: SwapQuoteSnapshot): string {
  if (!isPositive(fromAmount) || !isPositive(toAmount)) return ''
  return `1 ${from.symbol} = ${formatTokenBalance(div(toAmount, fromAmount))} ${to.symbol}`
}

/** The SOL that the network's cost still asks for; null when there is enough. */
export function swapMissingSol({ network: { sufficient, requiredSol, availableSol } }: SwapQuote): string | null {
  if (sufficient) return null
  const missing = money(requiredSol).minus(money(availableSol))
  return formatTokenBalance(missing.gt(0) ? missing : requiredSol)
}
