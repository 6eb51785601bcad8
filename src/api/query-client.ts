import { QueryClient, type QueryKey } from '@tanstack/react-query'
import { isUnauthorized } from './client/api-error'
import { currentSession, endSession } from './session-counter'

class SessionQueryClient extends QueryClient {
  override clear(): void {
    endSession()
    super.clear()
  }
}

/** Everything the backend has told the signed-in person. Signing out empties it. */
export const queryClient: QueryClient = new SessionQueryClient({
  defaultOptions: {
    // Without a network a call fails at once. Held back, a payment would go out minutes later.
    queries: { networkMode: 'always', staleTime: 300000, retry: (failures, error) => failures < 1 && !isUnauthorized(error) },
    mutations: { networkMode: 'always' },
  },
})

export const DATA_POLL_INTERVAL_MS = 10000

/** For a query's `refetchInterval`: what could not be read is unknown, and is read again. */
export const untilKnown = ({ state: { status, data } }: { state: { status: string; data: unknown } }): number | false =>
  status === 'error' && data === undefined && DATA_POLL_INTERVAL_MS

export type LateWrite = <T>(key: QueryKey, value: T | undefined | ((old: T | undefined) => T | undefined)) => void

/**
 * The way to write into the cache after an answer, be it a result, a merge or a rollback. Ask for it before the call:
 * once the person has signed out, it writes nothing.
 *
 *     onMutate: lateWrite,
 *     onSuccess: (me, _, write) => write(USER_ME_QUERY_KEY, me),
 */
export function lateWrite(): LateWrite {
  const session = currentSession()
  return (key, value) => {
    if (session === currentSession()) queryClient.setQueryData(key, value)
  }
}
