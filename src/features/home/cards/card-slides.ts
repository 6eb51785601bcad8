import type { CardModel } from '@/features/cards'

export type CardSlide = { kind: 'existing'; key: string; card: CardModel } | { kind: 'new'; key: 'new' }

/** The person's cards, and behind them the offer of another one. */
export const cardSlides = (cards: readonly CardModel[]): CardSlide[] => [
  ...cards.map((card) => ({ kind: 'existing' as const, key: card.id, card })),
  { kind: 'new', key: 'new' },
]
