import { useQuery } from '@tanstack/react-query'
import { useEffect, useMemo, useRef, useState } from 'react'
import { endsWithin } from '@/platform/ends-within'
import { logLine } from '@/platform/log'
import { mergeFiatRows, mergeSwapOrders, withKnownRecords, type FiatTransaction, type TransactionHistoryItem } from './activity-feed'
import { listFiatTransactions } from './fiat'
import { resolveFiatGateReason } from './fiat-gates'
import { apiFetch } from './client/http'
import { isListMissing } from './missing-list'
import { PORTFOLIO_QUERY_KEY } from './portfolio'
import { queryClient, readAgain } from './query-client'
import { useFocusedPolling } from './screen-focus'
import { getSwapOrders, type SwapOrder } from './swap'
import { filledEntries, wholeEntries } from './whole-entries'

export const TRANSACTION_HISTORY_QUERY_KEY = ['transaction-history']

export const FIAT_TRANSACTIONS_QUERY_KEY = ['fiat', 'transactions']

/** Under the history's key, so that whatever refreshes the history refreshes the orders too. */
const SWAP_ORDERS_QUERY_KEY = [...TRANSACTION_HISTORY_QUERY_KEY, 'swap-orders']

export const getTransactionHistory = async (): Promise<TransactionHistoryItem[]> => filledEntries('movements', await apiFetch('/api/v1/portfolio/history'), 'createdAt')

const FIRST_ANSWER_MS = 15_000

/** A long history takes its time on a slow line. Until it comes, it counts as one that has failed, so that no page keeps the other movements back. */
async function readPatiently(): Promise<TransactionHistoryItem[]> {
  const query = queryClient.getQueryCache().find({ queryKey: TRANSACTION_HISTORY_QUERY_KEY })
  const reading = getTransactionHistory()
  if (!(await endsWithin(FIRST_ANSWER_MS, reading))) query?.setState({ errorUpdateCount: 1 })
  return reading
}

/** Money that has moved meanwhile is told at once by the balances, too, which are read at times of their own. */
async function readHistory(): Promise<TransactionHistoryItem[]> {
  const rows = await readPatiently()
  const before = queryClient.getQueryData<TransactionHistoryItem[]>(TRANSACTION_HISTORY_QUERY_KEY)
  const told = new Set(before?.map(({ id, status }) => `${id} ${status}`))
  if (before && rows.some(({ id, status }) => !told.has(`${id} ${status}`))) void readAgain(PORTFOLIO_QUERY_KEY)
  return rows
}

const useChainHistory = (enabled: boolean) => useQuery({ queryKey: TRANSACTION_HISTORY_QUERY_KEY, queryFn: readHistory, enabled, ...useFocusedPolling() })

/** Here alone some may be left out: whoever looks for their exchange needs them all. */
const readSwapOrders = async (): Promise<SwapOrder[]> => wholeEntries('exchange orders', (await getSwapOrders())?.orders, 'toToken', 'toAmount', 'fees')

const useSwapOrders = (enabled: boolean) => useQuery({ queryKey: SWAP_ORDERS_QUERY_KEY, queryFn: readSwapOrders, enabled, ...useFocusedPolling() })

/** Without an identity check nobody has moved money over a bank, so that refusal is an answer. */
async function readFiatTransactions(): Promise<FiatTransaction[]> {
  try {
    return await listFiatTransactions()
  } catch (error) {
    if (resolveFiatGateReason(error)) return queryClient.getQueryData(FIAT_TRANSACTIONS_QUERY_KEY) ?? []
    throw error
  }
}

export const useFiatTransactions = (enabled = true) => useQuery({ queryKey: FIAT_TRANSACTIONS_QUERY_KEY, queryFn: readFiatTransactions, enabled, ...useFocusedPolling() })

function useTypesLogged(feed: 'chain' | 'fiat', rows: { type: string }[] | undefined): void {
  const logged = useRef(new Set<string>())
  useEffect(() => {
    if (!rows) return
    const types = [...new Set(rows.map(({ type }) => type))].sort().join(', ')
    if (logged.current.has(types)) return
    logged.current.add(types)
    logLine(`[history] ${feed} feed types: ${types}`)
  }, [feed, rows])
}

/** An opened movement follows its own news, and no others. */
function useSteadyRecords(rows: TransactionHistoryItem[] | undefined): TransactionHistoryItem[] | undefined {
  const [last, setLast] = useState({ rows, records: rows })
  if (last.rows === rows) return last.records
  const records = rows && withKnownRecords(last.records ?? [], rows)
  setLast({ rows, records })
  return records
}

/** All movements of the person's money, unsorted, as far as they are known. */
export function useTransactionHistory(enabled = true) {
  const chain = useChainHistory(enabled)
  const bank = useFiatTransactions(enabled)
  const { data: swaps, isFetched: areSwapsRead } = useSwapOrders(enabled)
  const { data: rows, refetch } = chain
  const { data: fiat } = bank
  useTypesLogged('chain', rows)
  useTypesLogged('fiat', fiat)
  const data = useSteadyRecords(useMemo(() => (rows || fiat) && mergeSwapOrders(mergeFiatRows(rows ?? [], fiat ?? []), swaps ?? []), [rows, fiat, swaps]))
  return {
    data,
    refetch,
    /** Each source has answered or failed. */
    isSettled: chain.isFetched && bank.isFetched && areSwapsRead,
    isWalletMissing: isListMissing(chain),
    isBankMissing: isListMissing(bank),
    // Read only on demand: a screen that does not use them is not drawn again by every poll.
    get isLoading() {
      // After a failure each poll counts as loading again, and lists would blink.
      return chain.isLoading && !chain.isFetched
    },
    get isFetching() {
      return chain.isFetching
    },
  }
}
