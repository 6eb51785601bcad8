import type { QueryKey } from '@tanstack/react-query'
import { useCallback, useState } from 'react'
import { isOfOnePage, queryClient } from './query-client'

const MONEY = [['portfolio'], ['transaction-history'], ['fiat', 'transactions'], ['cards'], ['rates', 'eur-usd']]

/** Files that were fetched once, to be shared. */
const isStatement = ({ queryKey }: { queryKey: QueryKey }): boolean => queryKey[1] === 'statement'

/** Whatever has been read for the whole app, on show or not. Nothing is forgotten meanwhile. */
export const readAllAnew = (): Promise<void> => queryClient.refetchQueries({ predicate: (query) => !isStatement(query) && !isOfOnePage(query) })

/** Pull to refresh of every screen that shows money. What fails shows on its own screens, not here. */
export function useRefreshBalances() {
  const [refreshing, setRefreshing] = useState(false)
  const onRefresh = useCallback(async () => {
    setRefreshing(true)
    await Promise.allSettled(MONEY.map((queryKey) => queryClient.refetchQueries({ queryKey, predicate: (query) => !isStatement(query) })))
    setRefreshing(false)
  }, [])
  return { refreshing, onRefresh }
}
