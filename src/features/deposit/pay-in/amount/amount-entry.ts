import { div, formatCurrencyValue, formatTokenAmount, getCryptoUsdRate, getCurrencySymbol, money, mul, parseAmount, toMoney, type MoneyInput } from '@/money'
import type { FiatDisplay } from '@/money/main-currency'
import type { DepositHolding } from '../../assets/deposit-holding'

/** The quick amounts, in money. */
export const DEPOSIT_AMOUNT_HINTS = ['10', '20', '50', '100']

const TOKEN_DECIMALS = 8

/** What a typed amount means. */
export type AmountEntry = {
  decimals: number
  symbol: string
  /** The currency of the quick amounts. */
  hintCurrency: string
  /** What a quick amount puts into the field. */
  fromHint: (hint: string) => string
  /** The same amount in the other unit, where there is one. */
  inOtherUnit?: (amount: string) => string
  /** How the amount is called once it has been paid. */
  paidLabel: (amount: string) => string
  /** In the currency in which a card counts its deposits. */
  toTotal: (amount: string) => MoneyInput
}

const inMoney = (amount: MoneyInput, code: string, decimals: number) =>
  formatCurrencyValue(amount, code, { minimumFractionDigits: decimals, maximumFractionDigits: decimals })

export const moneyEntry = (code: string): AmountEntry => ({
  decimals: 2,
  symbol: getCurrencySymbol(code),
  hintCurrency: code,
  fromHint: (hint) => hint,
  paidLabel: (amount) => inMoney(amount, code, 2),
  toTotal: parseAmount,
})

/** In whole tokens, or in the money that they are worth. */
export type TokenUnit = 'crypto' | 'fiat'

export function tokenEntry(
  { symbol, priceUsd, cryptoIcon }: Pick<DepositHolding, 'symbol' | 'priceUsd' | 'cryptoIcon'>,
  unit: TokenUnit,
  display: FiatDisplay,
): AmountEntry {
  // Nobody pays here, so an invented price will do.
  const price = getCryptoUsdRate({ usdPrice: priceUsd, cryptoIcon })
  const tokensFor = (amount: string) => div(display.displayToUsd(parseAmount(amount)), price)
  const common = { hintCurrency: display.code }
  if (unit === 'fiat') {
    const label = (amount: string) => formatTokenAmount(tokensFor(amount).decimalPlaces(TOKEN_DECIMALS), symbol)
    return {
      ...common,
      decimals: 2,
      symbol: getCurrencySymbol(display.code),
      fromHint: (hint) => hint,
      inOtherUnit: label,
      paidLabel: label,
      toTotal: (amount) => display.displayToUsd(parseAmount(amount)),
    }
  }
  const worthUsd = (amount: string) => mul(parseAmount(amount), price)
  return {
    ...common,
    decimals: TOKEN_DECIMALS,
    symbol,
    fromHint: (hint) => toMoney(tokensFor(hint), TOKEN_DECIMALS),
    inOtherUnit: (amount) => {
      const worth = money(display.usdToDisplay(worthUsd(amount)))
      return inMoney(worth, display.code, worth.isInteger() ? 0 : 2)
    },
    paidLabel: (amount) => formatTokenAmount(amount, symbol),
    toTotal: worthUsd,
  }
}
