import { focusManager, QueryClient, type QueryKey } from '@tanstack/react-query'
import { isRateLimited, isRefusal, isUnauthorized } from './client/api-error'
import { untilOld, type Reading } from './reading-age'
import { currentSession, endSession } from './session-counter'

class SessionQueryClient extends QueryClient {
  override clear(): void {
    endSession()
    super.clear()
  }
}

export const DATA_POLL_INTERVAL_MS = 10000

/** A refusal is one, unless it only asks for patience or for a session that is still being renewed. */
const isAnswer = (error: unknown): boolean => isRefusal(error) && !isRateLimited(error) && !isUnauthorized(error)

export type Outcome = Reading & { state: { status: string; error: Error | null } }

/** What could not be read is unknown, also if it was known before. It is read again ten seconds after the failure, however often people come and go. */
export const untilKnown = (query: Outcome): number | false => query.state.status === 'error' && !isAnswer(query.state.error) && untilOld(query, DATA_POLL_INTERVAL_MS)

/** Everything the backend has told the signed-in person. Signing out empties it. */
export const queryClient: QueryClient = new SessionQueryClient({
  defaultOptions: {
    // Without a network a call fails at once. Held back, a payment would go out minutes later.
    queries: {
      networkMode: 'always',
      staleTime: 300000,
      // Nobody waits twice for a silent service.
      retry: (failures, error) => failures < 1 && !isUnauthorized(error) && error.name !== 'AbortError',
      refetchInterval: untilKnown,
      // The interval sees to it. Otherwise each component that asks would read a failed query at once, again and again.
      retryOnMount: false,
      refetchOnMount: (query) => !untilKnown(query),
    },
    mutations: { networkMode: 'always' },
  },
})

/** What is shown is read anew, and all else when it shows next. Ends with the reads, so mostly nobody waits for it. */
export const readAgain = (...keys: QueryKey[]): Promise<unknown> => Promise.all(keys.map((queryKey) => queryClient.invalidateQueries({ queryKey })))

/** Only its own page keeps it, such as the link to a provider's page: a new one would throw people out, and may begin an identity check. */
export const isOfOnePage = ({ gcTime }: { gcTime: number }): boolean => gcTime === 0

/** Reads again now what is on show and failed last time. Ends with the reads. In the background nothing is on show. */
export const readFailedAgain = async (): Promise<unknown> =>
  focusManager.isFocused() &&
  queryClient.refetchQueries({ type: 'active', predicate: (query) => query.state.status === 'error' && !isOfOnePage(query) }, { cancelRefetch: false })

export type LateWrite = <T>(key: QueryKey, value: T | undefined | ((old: T | undefined) => T | undefined)) => void

/**
 * The way to write into the cache after an answer, be it a result, a merge or a rollback. Ask for it before the call:
 * once the person has signed out, it writes nothing.
 *
 *     onMutate: lateWrite,
 *     onSuccess: (me, _, write) => keepAnswer(me, write),
 */
export function lateWrite(): LateWrite {
  const session = currentSession()
  return (key, value) => {
    if (session === currentSession()) queryClient.setQueryData(key, value)
  }
}
