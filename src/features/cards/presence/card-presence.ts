import { useCardsQuery, type ApiCard } from '@/api'
import { lastAnswer } from '@/session'

/** "canceled": none that can be used, but there may be money behind one. null: nobody knows yet. */
export type CardPresence = Presence | null

type Presence = 'some' | 'canceled' | 'none'

const presenceIn = (cards: ApiCard[]): Presence => (cards.some(({ status }) => status !== 'canceled') ? 'some' : cards.length ? 'canceled' : 'none')

const isPresence = (kept: unknown): kept is Presence => ['some', 'canceled', 'none'].includes(kept as string)

/** What the list said last. It stands on the device, so that home has its shape from the first frame. */
const useLastPresence = lastAnswer('card-presence', isPresence)

export function useCardPresence(): CardPresence {
  const { data } = useCardsQuery()
  return useLastPresence(data && presenceIn(data)) ?? null
}
