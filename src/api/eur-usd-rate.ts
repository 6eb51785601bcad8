/*
 * Fetches the dollar price of one euro into a single cache entry, which components follow through
 * the hook and other code can read directly.
 */
import { useQuery } from '@tanstack/react-query'
import { readBriefly } from './client/brief-read'
import { queryClient, untilKnown } from './query-client'
import { whenOld } from './screen-focus'

/** US dollars for one euro. */
export type EurUsdRate = { rate: number }

export const EUR_USD_RATE_QUERY_KEY = ['rates', 'eur-usd']

const TEN_MINUTES = 600000

export const getEurUsdRate = (): Promise<EurUsdRate> => readBriefly('/api/v1/rates/eur-usd')

/**
 * Undefined until a first reading has succeeded; it does not start one.
 */
export const getCachedEurUsdRate = () => queryClient.getQueryData<EurUsdRate>(EUR_USD_RATE_QUERY_KEY)

export const useEurUsdRate = () =>
  useQuery({
    queryKey: EUR_USD_RATE_QUERY_KEY,
    queryFn: getEurUsdRate,
    staleTime: TEN_MINUTES,
    // Ten minutes apply once untilKnown asks for no interval of its own.
    refetchInterval: (query) => untilKnown(query) || TEN_MINUTES,
    refetchOnWindowFocus: whenOld,
  })
