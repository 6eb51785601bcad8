/*
 * Makes, renames and titles deposit cards as plain values; a rename returns a copy.
 */
import { detectCardNetwork, formatCompactCardNumber, getCardLastFour } from '@/money'
import type { DepositCard } from '../../methods/deposit-session'

/** Keeps nothing of the number but its end. */
export function tokenizeDepositCard({ cardNumber }: { cardNumber: string }): DepositCard {
  // The time in the id tells apart cards with the same last four digits. A network that isn't
  // recognised counts as 'visa'.
  const lastFour = getCardLastFour(cardNumber)
  return { id: `deposit-card-${lastFour}-${Date.now()}`, lastFour, network: detectCardNetwork(cardNumber) ?? 'visa', totalDeposits: '0' }
}

/**
 * Blank text becomes undefined, which brings the number back as title.
 */
export const applyDepositCardCustomName = (card: DepositCard, name: string): DepositCard => ({ ...card, customName: name.trim() || undefined })

/** Its name, or else its number. */
export const getDepositCardTitle = ({ customName, lastFour }: DepositCard): string => customName?.trim() || formatCompactCardNumber(lastFour)
