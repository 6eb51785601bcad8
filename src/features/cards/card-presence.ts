import { useEffect } from 'react'
import { create } from 'zustand'
import { persist } from 'zustand/middleware'
import { useCardBalance, useCardsQuery, type ApiCard, type CardBalance } from '@/api'
import { persistedIn } from '@/platform/persisted-in'
import { secureStorage } from '@/platform/secure-texts'
import { onSessionEnd } from '@/session'
import { useAuthenticatedUser } from '@/wallet'

/** "canceled": none that can be used, but there may be money behind one. null: nobody knows yet. */
export type CardPresence = 'some' | 'canceled' | 'none' | null

const presenceIn = (cards: ApiCard[]): CardPresence =>
  cards.some(({ status }) => status !== 'canceled') ? 'some' : cards.length ? 'canceled' : 'none'

const isPresence = (kept: unknown): kept is CardPresence => ['some', 'canceled', 'none'].includes(kept as string)

type Last = { userId?: string; cards: CardPresence }

/** What the list said last. It stands on the device, so that home has its shape from the first frame. */
const useLastPresence = create<Last>()(
  persist(
    (): Last => ({ cards: null }),
    persistedIn(secureStorage, 'card-presence', {
      keep: (last) => last,
      join: (kept, now) => (now.cards || !isPresence(kept?.cards) ? now : { userId: kept.userId, cards: kept.cards }),
    }),
  ),
)
onSessionEnd('card presence', () => useLastPresence.setState({ cards: null }))

export function useCardPresence(): CardPresence {
  const { data } = useCardsQuery()
  const userId = useAuthenticatedUser()?.userId
  // A session may end while the app is closed, which leaves the record to the next person.
  const last = useLastPresence((kept) => (kept.userId === userId ? kept.cards : null))
  const now = data && presenceIn(data)
  useEffect(() => {
    if (now && now !== last) useLastPresence.setState({ userId, cards: now })
  }, [now, last, userId])
  return now ?? last
}

/** The card's part of the person's money. Until it is known, so is no total. */
export function useCardMoney(): { isKnown: boolean; balance?: CardBalance } {
  const presence = useCardPresence()
  const { data: balance } = useCardBalance()
  return { isKnown: balance !== undefined || presence === 'none', balance }
}
