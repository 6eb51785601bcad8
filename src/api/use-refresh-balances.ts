import { useCallback, useState } from 'react'
import { queryClient } from './query-client'

const MONEY = [['portfolio'], ['transaction-history'], ['fiat', 'transactions'], ['cards'], ['rates', 'eur-usd']]

/** Pull to refresh of every screen that shows money. What fails shows on its own screens, not here. */
export function useRefreshBalances() {
  const [refreshing, setRefreshing] = useState(false)
  const onRefresh = useCallback(async () => {
    setRefreshing(true)
    await Promise.allSettled(MONEY.map((queryKey) => queryClient.refetchQueries({ queryKey })))
    setRefreshing(false)
  }, [])
  return { refreshing, onRefresh }
}
