import { useQuery } from '@tanstack/react-query'
import { isUnauthorized } from './client/api-error'
import { readBriefly } from './client/brief-read'
import { queryClient, untilKnown } from './query-client'
import { whenOld } from './screen-focus'

/** US dollars for one euro. */
export type EurUsdRate = { rate: number }

export const EUR_USD_RATE_QUERY_KEY = ['rates', 'eur-usd']

const TEN_MINUTES = 600000

export const getEurUsdRate = (): Promise<EurUsdRate> => readBriefly('/api/v1/rates/eur-usd')

export const getCachedEurUsdRate = () => queryClient.getQueryData<EurUsdRate>(EUR_USD_RATE_QUERY_KEY)

export const useEurUsdRate = () =>
  useQuery({
    queryKey: EUR_USD_RATE_QUERY_KEY,
    queryFn: getEurUsdRate,
    staleTime: TEN_MINUTES,
    // The total waits for it, and waits no second time for a silent service.
    retry: (failures, error) => failures < 1 && !isUnauthorized(error) && error.name !== 'AbortError',
    refetchInterval: (query) => untilKnown(query) || TEN_MINUTES,
    refetchOnWindowFocus: whenOld,
  })
