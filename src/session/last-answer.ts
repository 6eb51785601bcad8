import { useEffect } from 'react'
import { create } from 'zustand'
import { persist } from 'zustand/middleware'
import { useAuthenticatedUser } from '@/wallet'
import { personalRecord } from './personal-record'
import { onSessionEnd } from './session-end'

type Last<Answer> = { userId?: string; answer?: Answer }

/**
 * A hook that keeps on the device what the backend has told this person last, and goes by it until there is news:
 *
 *     const useLastPresence = lastAnswer('card-presence', isPresence)
 *     const presence = useLastPresence(cards && presenceIn(cards))
 *
 * News takes the place of the last answer, unless `withNews` joins the two.
 */
export function lastAnswer<Answer extends string>(
  name: string,
  isAnswer: (kept: unknown) => kept is Answer,
  withNews: (last: Answer, news: Answer) => Answer = (_, news) => news,
) {
  const useLast = create<Last<Answer>>()(
    persist(
      (): Last<Answer> => ({}),
      personalRecord(name, {
        keep: (last) => last,
        join: (kept, now) => {
          if (!isAnswer(kept?.answer)) return now
          if (now.answer === undefined) return { userId: kept.userId, answer: kept.answer }
          return now.userId === kept.userId ? { ...now, answer: withNews(kept.answer, now.answer) } : now
        },
      }),
    ),
  )
  onSessionEnd(name, () => useLast.setState({ answer: undefined }))

  return function useLastAnswer(now: Answer | undefined): Answer | undefined {
    const userId = useAuthenticatedUser()?.userId
    // A session may end while the app is closed, which leaves the record to the next person.
    const last = useLast((kept) => (kept.userId === userId ? kept.answer : undefined))
    const known = now === undefined || last === undefined ? (now ?? last) : withNews(last, now)
    useEffect(() => {
      if (known !== undefined && known !== last) useLast.setState({ userId, answer: known })
    }, [known, last, userId])
    return known
  }
}
