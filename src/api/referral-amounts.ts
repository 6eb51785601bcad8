import { div, toMoney, type MoneyInput } from '@/money'

/** Minor units in one unit of money. */
export const REFERRAL_MINOR_DIVISOR = 1000000

/** Of the token in which partners are paid. */
export const REFERRAL_TOKEN_DECIMALS = 6

/** "1.23", never rounded up. */
export const referralMinorToMoney = (minor: MoneyInput): string => toMoney(div(minor, REFERRAL_MINOR_DIVISOR), 2)

/** The same from digits in the token's base units. */
export function referralBaseUnitsToMoney(units: string | null | undefined): string {
  if (!units || !/^[0-9]+$/.test(units)) return '0.00'
  const digits = units.padStart(REFERRAL_TOKEN_DECIMALS + 1, '0')
  const whole = digits.length - REFERRAL_TOKEN_DECIMALS
  return `${digits.slice(0, whole)}.${digits.slice(whole, whole + 2)}`
}
