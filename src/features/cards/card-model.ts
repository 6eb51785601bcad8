import type { ApiCard } from '@/api'
import { div, toMoney } from '@/money'

/** A card as the screens see it. Amounts are in US dollars. */
export type CardModel = {
  id: string
  /** Masked but for the last four digits. */
  number: string
  tier: string
  /** As printed on a card: "03/29". Empty if the backend does not tell it. */
  expiry: string
  cvv: string
  locked: boolean
  status: ApiCard['status']
  last4: string
  currency: string
  limit: { amount: string; frequency: string }
  createdAt: string
}

/** In the place of a security code that has not been asked for. */
export const HIDDEN_CVV = '•••'

export const cardFromApi = ({ id, type, status, last4, expirationMonth, expirationYear, currency, limit, createdAt }: ApiCard): CardModel => ({
  id,
  number: '*'.repeat(12) + last4,
  tier: type.toUpperCase(),
  expiry: expirationMonth && expirationYear && `${expirationMonth.padStart(2, '0')}/${expirationYear.slice(-2)}`,
  cvv: HIDDEN_CVV,
  locked: status === 'locked',
  status,
  last4,
  currency: (currency || 'usd').toUpperCase(),
  limit: { amount: toMoney(div(limit?.amount ?? 0, 100)), frequency: limit?.frequency ?? 'per30DayPeriod' },
  createdAt,
})
