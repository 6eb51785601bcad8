/*
 * Reduces typed or formatted text to at most sixteen digits, from which the grouping, the last
 * four, the network and the validity are derived. Cleaning digits twice changes nothing, so the
 * output of one function can be the input of another.
 */
import { passesLuhn } from '@/platform/luhn'

export type CardNetwork = 'visa' | 'mastercard' | null

const MOST_DIGITS = 16

export const cardNumberDigitsOnly = (text: string): string => text.replace(/[^0-9]/g, '').slice(0, MOST_DIGITS)

export const formatCardNumberInput = (text: string): string => (cardNumberDigitsOnly(text).match(/.{1,4}/g) ?? []).join(' ')

export const getCardLastFour = (text: string): string => cardNumberDigitsOnly(text).slice(-4)

/** Masks nothing: give it the last four digits, never the number. */
export const formatCompactCardNumber = (lastFour: string): string => `•••• ${lastFour}`

export function detectCardNetwork(text: string): CardNetwork {
  const digits = cardNumberDigitsOnly(text)
  if (digits.startsWith('4')) return 'visa'
  // Three digits settle the prefixes from 222 to 271, but 272 needs a fourth, since 2720 belongs
  // to the range and 2721 does not.
  return /^(5[1-5]|22[2-9]|2[3-6]\d|27[01]|2720)/.test(digits) ? 'mastercard' : null
}

export function isValidCardNumberLuhn(text: string): boolean {
  const digits = cardNumberDigitsOnly(text)
  return digits.length >= 13 && passesLuhn(digits)
}
