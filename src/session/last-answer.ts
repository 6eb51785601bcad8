import { useEffect } from 'react'
import { create } from 'zustand'
import { persist } from 'zustand/middleware'
import { persistedIn } from '@/platform/persisted-in'
import { secureStorage } from '@/platform/secure-texts'
import { useAuthenticatedUser } from '@/wallet'
import { onSessionEnd } from './session-end'

type Last<Answer> = { userId?: string; answer?: Answer }

/**
 * A hook that keeps on the device what the backend has told this person last, and goes by it until there is news:
 *
 *     const useLastPresence = lastAnswer('card-presence', isPresence)
 *     const presence = useLastPresence(cards && presenceIn(cards))
 */
export function lastAnswer<Answer extends string>(name: string, isAnswer: (kept: unknown) => kept is Answer) {
  const useLast = create<Last<Answer>>()(
    persist(
      (): Last<Answer> => ({}),
      persistedIn(secureStorage, name, {
        keep: (last) => last,
        join: (kept, now) => (now.answer === undefined && isAnswer(kept?.answer) ? { userId: kept.userId, answer: kept.answer } : now),
      }),
    ),
  )
  onSessionEnd(name, () => useLast.setState({ answer: undefined }))

  return function useLastAnswer(now: Answer | undefined): Answer | undefined {
    const userId = useAuthenticatedUser()?.userId
    // A session may end while the app is closed, which leaves the record to the next person.
    const last = useLast((kept) => (kept.userId === userId ? kept.answer : undefined))
    useEffect(() => {
      if (now !== undefined && now !== last) useLast.setState({ userId, answer: now })
    }, [now, last, userId])
    return now ?? last
  }
}
