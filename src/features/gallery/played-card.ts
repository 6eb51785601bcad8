import type { CardModel } from '@/features/cards'

/** A card of nobody. */
export const playedCard = (id: string, last4: string, changes: Partial<CardModel> = {}): CardModel => ({
  id,
  last4,
  number: `************${last4}`,
  tier: 'VIRTUAL',
  expiry: '03/29',
  cvv: '•••',
  locked: changes.status === 'locked',
  status: 'active',
  currency: 'USD',
  limit: { amount: '0', frequency: 'per30DayPeriod' },
  createdAt: '2024-05-02T09:30:00.000Z',
  ...changes,
})
