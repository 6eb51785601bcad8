import { BigNumber } from 'bignumber.js'

/** A copy of the library's type: other packages may use the shared one, with settings of their own. */
export const Decimal = BigNumber.clone({ DECIMAL_PLACES: 18, ROUNDING_MODE: BigNumber.ROUND_DOWN, EXPONENTIAL_AT: 1e9 })
export type Decimal = BigNumber

/** Text may be written in any notation that `parseAmount` reads. What cannot be read, or is missing, counts as 0. */
export type MoneyInput = Decimal | string | number | null | undefined

const DECIMAL_TEXT = /^[+-]?(?:\d+(?:\.\d*)?|\.\d+)(?:e([+-]?\d+))?$/i

/** A few characters of exponent could otherwise ask for a number of a billion digits. */
const LARGEST_EXPONENT = 100

/** Reads a finished amount. A text still being typed goes through `sanitizeAmountInput` or `displayAmountToRaw`. */
export function parseAmount(text: string): Decimal {
  const plain = withPointAsMark(text.replace(/\s/g, ''))
  const exponent = DECIMAL_TEXT.exec(plain)?.[1] ?? '0'
  const isReadable = DECIMAL_TEXT.test(plain) && Math.abs(Number(exponent)) <= LARGEST_EXPONENT
  return new Decimal(isReadable ? plain : 0)
}

function withPointAsMark(text: string): string {
  const comma = text.lastIndexOf(',')
  const point = text.lastIndexOf('.')
  if (comma < 0) return text
  if (point > comma) return text.replaceAll(',', '')
  if (point >= 0) return text.replaceAll('.', '').replace(',', '.')
  return text.length - comma - 1 <= 2 ? text.replace(',', '.') : text.replaceAll(',', '')
}

export function money(value: MoneyInput): Decimal {
  if (value instanceof Decimal) return value
  if (typeof value === 'string') return parseAmount(value)
  const read = new Decimal(value ?? 0)
  return read.isFinite() ? read : new Decimal(0)
}

/** Typed text as a raw amount: "." as the mark, no sign, and a mark at the end stays, so that decimals can follow. */
export function sanitizeAmountInput(text: string, maxDecimals = 2): string {
  const [whole = '', ...rest] = text
    .replaceAll(',', '.')
    .replace(/[^0-9.]/g, '')
    .split('.')
  const plainWhole = whole.replace(/^0+(?=\d)/, '')
  if (!rest.length || maxDecimals <= 0) return plainWhole
  return `${plainWhole || '0'}.${rest.join('').slice(0, maxDecimals)}`
}

/** The raw text that is stored and sent. With `decimals` a negative value keeps its sign even as "-0.00": not for showing. */
export function toMoney(value: Decimal, decimals?: number): string {
  const unsignedZero = value.isZero() ? value.abs() : value
  return decimals === undefined ? unsignedZero.toFixed() : unsignedZero.toFixed(decimals)
}

export const add = (a: MoneyInput, b: MoneyInput): Decimal => money(a).plus(money(b))

export const mul = (a: MoneyInput, b: MoneyInput): Decimal => money(a).times(money(b))

export function div(dividend: MoneyInput, divisor: MoneyInput): Decimal {
  const by = money(divisor)
  return by.isZero() ? new Decimal(0) : money(dividend).div(by)
}

export const isZero = (value: MoneyInput): boolean => money(value).isZero()

export const isPositive = (value: MoneyInput): boolean => money(value).gt(0)

export const lte = (a: MoneyInput, b: MoneyInput): boolean => money(a).lte(money(b))
