import { useQuery, type QueryKey, type UseQueryResult } from '@tanstack/react-query'
import { ApiError } from './client/api-error'
import { apiFetch } from './client/http'
import { useLastingFailure } from './lasting-failure'
import { queryClient, readAgain, untilKnown } from './query-client'
import { useFocusedPolling } from './screen-focus'
import { USER_ME_QUERY_KEY, useMe } from './users'

// What the two identity checks share: the card issuer's (issuer-check.ts) and the due-diligence provider's (due-check.ts).

/** The address of a provider's page. It serves one visit. */
export type HostedLink = { url: string }

/** Null while there is none. A new link would throw people out of the page, so only `renew` asks for one. */
export function useHostedLink(queryKey: QueryKey, queryFn: () => Promise<HostedLink>, enabled = true) {
  const { data, error, isFetching, refetch } = useQuery({
    queryKey,
    queryFn,
    enabled,
    staleTime: 0,
    gcTime: 0,
    retry: false,
    refetchInterval: false,
    refetchOnWindowFocus: false,
    refetchOnReconnect: false,
  })
  return { url: (!isFetching && !error && data?.url) || null, error: isFetching ? null : error, renew: () => void refetch() }
}

export type LocalDocument = {
  /** The address of the file on this device. */
  uri: string
  mimeType: string
  filename: string
  /** "PASSPORT", "ID_CARD", "RESIDENCE_PERMIT", "UTILITY_BILL", "SELFIE" */
  type: string
}

export const KYC = '/api/v1/kyc'

export const post = <T>(path: string, body?: object): Promise<T> => apiFetch(`${KYC}/${path}`, { method: 'POST', ...(body && { body: JSON.stringify(body) }) })

const EXTENSIONS: Record<string, string> = { 'image/jpeg': 'jpg', 'image/png': 'png', 'application/pdf': 'pdf' }

/** Cameras and pickers name files as they like; the providers go by the extension. */
export function withExtension(filename: string, mimeType: string): string {
  const extension = EXTENSIONS[mimeType]
  return extension ? `${filename.replace(/\.[^.]*$/, '')}.${extension}` : filename
}

export function needCountry(country: string): void {
  if (!country) throw new ApiError(400, 'Missing issuing country for the KYC document upload', null)
}

/** Between two looks at a check that is under review. */
export const KYC_STATUS_POLL_MS = 20_000

type IdentityCheck<Status> = {
  queryKey: QueryKey
  read: () => Promise<Status>
  /** The person has done their part, and waits. */
  isUnderReview: (status: Status) => boolean
  /** What hangs on its end, besides the person's record. */
  dependent: QueryKey
}

/** However the status is read: another one than before is news for all that hangs on it. */
const reading = <Status extends { status: string }>({ queryKey, read, dependent }: IdentityCheck<Status>) => ({
  queryKey,
  queryFn: async (): Promise<Status> => {
    const answer = await read()
    // Taken for an answer, it would send approved people to the check.
    if (!answer?.status) throw new Error('The identity check tells no status')
    const before = queryClient.getQueryData<Status>(queryKey)
    if (before && before.status !== answer.status) void readAgain(USER_ME_QUERY_KEY, dependent)
    return answer
  },
})

/** Always asks. Where the way forks, an old answer would send people wrong. */
export const askAnew = <Status extends { status: string }>(check: IdentityCheck<Status>): Promise<Status> =>
  queryClient.fetchQuery({ ...reading(check), staleTime: 0, retry: false })

/** As it was last read, for whoever does not show how it stands. */
export const useLastCheck = <Status extends { status: string }>(check: IdentityCheck<Status>, enabled: boolean) => useQuery({ ...reading(check), enabled })

/** While it is under review, it is asked about again. */
export function useIdentityCheck<Status extends { status: string }>(check: IdentityCheck<Status>, enabled: boolean) {
  const { refetchInterval } = useFocusedPolling(KYC_STATUS_POLL_MS)
  const isAwaited = ({ state: { data } }: { state: { data?: Status } }) => Boolean(data && check.isUnderReview(data))
  const isAlwaysRead = (query: { state: { data?: Status } }) => (isAwaited(query) ? 'always' : true)
  return useQuery({
    ...reading(check),
    enabled,
    refetchOnMount: (query) => !untilKnown(query) && isAlwaysRead(query),
    refetchOnWindowFocus: isAlwaysRead,
    refetchInterval: (query) => untilKnown(query) || (isAwaited(query) && refetchInterval && refetchInterval(query)),
  })
}

type CheckAnswer = Pick<UseQueryResult<{ status: string }>, 'data' | 'error' | 'isPlaceholderData' | 'isLoading'>

/** When the check itself cannot be read, the person's record still knows, also while the check is being read again. */
export function useApproved(check: CheckAnswer, enabled: boolean): { approved: boolean; isLoading: boolean } {
  const { data, error } = useLastingFailure('check', check)
  const me = useMe(enabled)
  if (data || !error) return { approved: data?.status === 'approved', isLoading: check.isLoading }
  return { approved: me.data?.kycStatus === 'approved', isLoading: me.isLoading }
}
