import { useEffect } from 'react'
import { create } from 'zustand'
import { persist } from 'zustand/middleware'
import { useCardBalance, useCardsQuery, type ApiCard, type CardBalance } from '@/api'
import { persistedIn } from '@/platform/persisted-in'
import { secureStorage } from '@/platform/secure-texts'
import { onSessionEnd } from '@/session'

/** "canceled": none that can be used, but there may be money behind one. null: nobody knows yet. */
export type CardPresence = 'some' | 'canceled' | 'none' | null

const presenceIn = (cards: ApiCard[]): CardPresence =>
  cards.some(({ status }) => status !== 'canceled') ? 'some' : cards.length ? 'canceled' : 'none'

const isPresence = (kept: unknown): kept is CardPresence => ['some', 'canceled', 'none'].includes(kept as string)

/** What the list said last. It stands on the device, so that home has its shape from the first frame. */
const useLastPresence = create<{ cards: CardPresence }>()(
  persist(
    () => ({ cards: null as CardPresence }),
    persistedIn(secureStorage, 'card-presence', {
      keep: ({ cards }) => ({ cards }),
      join: (kept, now) => ({ cards: now.cards ?? (isPresence(kept?.cards) ? kept.cards : null) }),
    }),
  ),
)
onSessionEnd('card presence', () => useLastPresence.setState({ cards: null }))

export function useCardPresence(): CardPresence {
  const { data } = useCardsQuery()
  const last = useLastPresence(({ cards }) => cards)
  const now = data && presenceIn(data)
  useEffect(() => {
    if (now && now !== useLastPresence.getState().cards) useLastPresence.setState({ cards: now })
  }, [now])
  return now ?? last
}

/** The card's part of the person's money. Until it is known, so is no total. */
export function useCardMoney(): { isKnown: boolean; balance?: CardBalance } {
  const presence = useCardPresence()
  const { data: balance } = useCardBalance()
  return { isKnown: balance !== undefined || presence === 'none', balance }
}
