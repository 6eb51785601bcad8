/*
 * Turns amounts into the texts that a person reads. An amount is parsed by `money`, cut and padded
 * in `layOut`, then grouped in the layout of the main currency, while the symbol comes from the
 * code of the amount itself. The fiat, token and balance functions differ in the decimals they ask
 * for and in where they put the sign. Callers may pass `main`; otherwise the resolver is asked,
 * and until one is set the answer is dollars.
 */
import { amountSeparators, formatAmountDisplay } from './amount-entry'
import { getCurrencyMinorUnits, getCurrencySymbol } from './currencies'
import { money, toMoney, type Decimal, type MoneyInput } from './decimal'

/** The currency in which the person sees values. It decides the layout of every number; the symbol follows the amount. */
export type MainCurrencyCode = 'USD' | 'EUR'

export type CurrencyFormatOptions = { minimumFractionDigits?: number; maximumFractionDigits?: number }

/** `positive` shows the direction of a movement, whatever the stored sign. */
export type SignedAmountOptions = { signed?: boolean; positive?: boolean }

export type BalanceParts = { prefix: string; whole: string; cents: string; suffix: string }

const NO_BREAK_SPACE = '\u00a0'
const MOST_MONEY_DECIMALS = 8
const MOST_TOKEN_DECIMALS = 9

/**
 * Held as a function and not as a value, so that every call without `main` gets the choice of that
 * moment. Text that is already on the screen does not change by itself.
 */
let mainCurrency: () => MainCurrencyCode = () => 'USD'

export function setMainCurrencyResolver(resolver: () => MainCurrencyCode): void {
  mainCurrency = resolver
}

/** Cuts first: what is left of the amount decides about its sign and its zeros. */
function layOut(amount: MoneyInput, minDecimals: number, maxDecimals: number, main: MainCurrencyCode): string {
  const cut = money(amount).decimalPlaces(maxDecimals)
  // The minimum only pads: 1234.5 with a minimum of 2 becomes 1234.50. An amount cut down to -0
  // loses its sign in `toMoney`.
  const raw = toMoney(cut, Math.max(minDecimals, cut.decimalPlaces() ?? 0))
  return formatAmountDisplay(raw, amountSeparators(main))
}

function symbolAround(code: string, main: MainCurrencyCode): Pick<BalanceParts, 'prefix' | 'suffix'> {
  const symbol = getCurrencySymbol(code)
  return main === 'USD' ? { prefix: symbol, suffix: '' } : { prefix: '', suffix: NO_BREAK_SPACE + symbol }
}

export function formatCurrencyValue(amount: MoneyInput, code: string, options: CurrencyFormatOptions, main = mainCurrency()): string {
  const { minimumFractionDigits = 0, maximumFractionDigits = getCurrencyMinorUnits(code) } = options
  const { prefix, suffix } = symbolAround(code, main)
  return prefix + layOut(amount, minimumFractionDigits, maximumFractionDigits, main) + suffix
}

/** The currency's own decimals, or more where a small amount would otherwise show as nothing. */
function decimalsToShow(amount: Decimal, code: string): number {
  let decimals = getCurrencyMinorUnits(code)
  while (!amount.isZero() && decimals < MOST_MONEY_DECIMALS && amount.decimalPlaces(decimals).isZero()) {
    // Doubling 0 would never end the loop, so a currency without decimals goes on with 2. An
    // amount of 0.000123 dollars is tried with 2 and then 4 places and reads 0.0001; the upper
    // limit ends the search for amounts that show nothing even there.
    decimals = Math.min(decimals * 2 || 2, MOST_MONEY_DECIMALS)
  }
  return decimals
}

function formatFiat(amount: Decimal, code: string, main: MainCurrencyCode): string {
  const decimals = decimalsToShow(amount, code)
  // Decided after the cut: 1.005 dollars is whole at two places and reads $1, while 1234.5 keeps
  // both decimals as 1,234.50.
  const isWhole = amount.decimalPlaces(decimals).isInteger()
  return formatCurrencyValue(amount, code, { minimumFractionDigits: isWhole ? 0 : decimals, maximumFractionDigits: decimals }, main)
}

export function formatMoneyAmount(amount: MoneyInput, code: string, main = mainCurrency()): string {
  // The form of the code decides, not a list of currencies. Three capital letters without a known
  // symbol show the code itself in the symbol's place.
  return /^[A-Z]{3}$/.test(code) ? formatFiat(money(amount), code, main) : formatTokenAmount(amount, code, main)
}

export function formatFiatAmount(amount: MoneyInput, code: string, options: SignedAmountOptions = {}, main = mainCurrency()): string {
  const value = money(amount)
  const { signed = true, positive = value.gte(0) } = options
  const sign = positive ? '+' : '-'
  // Passing on the absolute value puts the sign before the symbol, as in -$12.50, where
  // `formatMoneyAmount` writes $-12.50.
  return (signed ? sign : '') + formatFiat(value.abs(), code, main)
}

/** The label of a quick amount. */
export const formatSendAmountHint = (amount: MoneyInput, code = 'USD', main = mainCurrency()): string =>
  formatCurrencyValue(amount, code, { minimumFractionDigits: 0, maximumFractionDigits: 0 }, main)

/** Two decimals from 1 upward, four significant digits below. */
export function formatTokenBalance(amount: MoneyInput, main = mainCurrency()): string {
  const value = money(amount)
  const isSmall = !value.isZero() && value.abs().lt(1)
  // `e` is the decimal exponent of the first significant digit: -1 for 0.5, which allows 4 places,
  // and -4 for 0.000123, which allows 7. From nine places on the limit holds, so smaller amounts
  // show fewer than four significant digits, or 0.
  return layOut(value, 0, isSmall ? Math.min(MOST_TOKEN_DECIMALS, 3 - (value.e ?? 0)) : 2, main)
}

export const formatTokenAmount = (amount: MoneyInput, symbol: string, main = mainCurrency()): string => `${formatTokenBalance(amount, main)} ${symbol}`

export function formatSignedTokenAmount(amount: MoneyInput, symbol: string, options: SignedAmountOptions = {}, main = mainCurrency()): string {
  const value = money(amount)
  const { signed = true, positive = value.gte(0) } = options
  return (signed && !positive ? '-' : '') + formatTokenAmount(value.abs(), symbol, main)
}

export const formatMoneyHoldingPrimary = (amount: MoneyInput, code: string, symbol: string, isToken: boolean, main = mainCurrency()): string =>
  isToken ? formatTokenAmount(amount, symbol, main) : formatMoneyAmount(amount, code, main)

export function formatBalanceParts(amount: MoneyInput, code: string, main = mainCurrency()): BalanceParts {
  const decimals = getCurrencyMinorUnits(code)
  const number = layOut(amount, decimals, decimals, main)
  // The mark is one character in both layouts, so it stands `decimals` + 1 from the end:
  // "1,234.50" has 8 characters and splits at 5 into "1,234" and ".50". Without decimals there is
  // no mark, and the whole text goes to `whole`.
  const mark = decimals ? number.length - decimals - 1 : number.length
  return { ...symbolAround(code, main), whole: number.slice(0, mark), cents: number.slice(mark) }
}

export const formatMoneyTotal = formatBalanceParts

export const formatMoneyPercent = (percent: number): string => `${toMoney(money(Math.round(percent)))}%`

/** Raw text to store or send, not to show. */
export const formatAmountToDecimalString = (amount: MoneyInput, decimals?: number): string => toMoney(money(amount), decimals)

export const tightenCurrencySymbol = (text: string): string => text.replace(/\s([^\sA-Za-z0-9_])$/, '$1')
