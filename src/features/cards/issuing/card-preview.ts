import { HIDDEN_CVV, type CardModel } from '../card-model'

/** What is drawn while there is no real card. */
export const CARD_PREVIEW: CardModel = {
  id: 'preview',
  number: `4${'X'.repeat(15)}`,
  tier: 'VIRTUAL',
  expiry: '09/30',
  cvv: HIDDEN_CVV,
  locked: false,
  status: 'active',
  last4: 'XXXX',
  currency: 'USD',
  limit: { amount: '0', frequency: 'per30DayPeriod' },
  createdAt: '',
}
