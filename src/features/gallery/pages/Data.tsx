import type { QueryKey } from '@tanstack/react-query'
import { useRef, useState, useSyncExternalStore } from 'react'
import { Button, TapArea, Text } from '@/ui'
import { typographyStyles } from '@/ui/tokens'
import {
  createVirtualAccount,
  EUR_USD_RATE_QUERY_KEY,
  FIAT_TRANSACTIONS_QUERY_KEY,
  getSwapQuote,
  getWithdrawQuote,
  PORTFOLIO_QUERY_KEY,
  resolveTokenOptions,
  simulatePayin,
  TRANSACTION_HISTORY_QUERY_KEY,
  useEurUsdRate,
  useFiatChannels,
  useMe,
  usePortfolio,
  USER_ME_QUERY_KEY,
  useRefreshBalances,
  useSupportedTokens,
  useTransactionHistory,
  useVirtualAccounts,
  VIRTUAL_ACCOUNTS_QUERY_KEY,
} from '@/api'
import { useFiatTransactions } from '@/api/history'
import { queryClient } from '@/api/query-client'
import { Sample, Samples, SideBySide } from '../Samples'

type Read = { title: string; queryKey: QueryKey; useData: () => unknown }
type Change = { title: string; run: () => Promise<unknown>; refreshes?: QueryKey }

const READS: Read[] = [
  { title: 'Me', queryKey: USER_ME_QUERY_KEY, useData: () => useMe().data },
  { title: 'Portfolio', queryKey: PORTFOLIO_QUERY_KEY, useData: () => usePortfolio().data },
  { title: 'Euro rate', queryKey: EUR_USD_RATE_QUERY_KEY, useData: () => useEurUsdRate().data },
  { title: 'Tokens', queryKey: ['tokens', 'supported'], useData: () => useSupportedTokens().data },
  { title: 'Activity', queryKey: TRANSACTION_HISTORY_QUERY_KEY, useData: () => useTransactionHistory().data },
  { title: 'Bank movements', queryKey: FIAT_TRANSACTIONS_QUERY_KEY, useData: () => useFiatTransactions().data },
  { title: 'Bank channels', queryKey: ['fiat', 'channels'], useData: () => useFiatChannels().data },
  { title: 'Virtual accounts', queryKey: VIRTUAL_ACCOUNTS_QUERY_KEY, useData: () => useVirtualAccounts().data },
]

const CHANGES: Change[] = [
  {
    title: 'Open a euro account',
    run: () => createVirtualAccount({ currencyIn: 'EUR', schemaIn: 'bank_sepa', currencyOut: 'EURC' }),
    refreshes: VIRTUAL_ACCOUNTS_QUERY_KEY,
  },
  {
    title: 'Open a dirham account',
    run: () => createVirtualAccount({ currencyIn: 'AED', schemaIn: 'bank_mena_local', currencyOut: 'USDC' }),
    refreshes: VIRTUAL_ACCOUNTS_QUERY_KEY,
  },
  { title: 'Token options', run: async () => resolveTokenOptions() },
  { title: 'Payout quote', run: () => getWithdrawQuote({ amount: '100', token: 'USDC', destinationIban: 'DE89370400440532013000' }) },
  { title: 'Exchange quote', run: () => getSwapQuote({ fromToken: 'USDC', toToken: 'SOL', amount: '20', purpose: 'exchange' }) },
  { title: 'Simulated pay-in', run: () => simulatePayin('100.00') },
]

/** Every query with its answer, and every change. */
export default function Data() {
  return (
    <Samples>
      <Changes />
      {READS.map((read) => (
        <Answer key={read.title} {...read} />
      ))}
    </Samples>
  )
}

const Small = ({ children }: { children: string }) => (
  <Text {...typographyStyles.footnoteRegular} color="$textPrimary">
    {children}
  </Text>
)

function Changes() {
  const [answer, setAnswer] = useState('')
  const { refreshing, onRefresh } = useRefreshBalances()
  const press = async ({ run, refreshes }: Change) => {
    const result = await run().catch((error: unknown) => ({ refused: String(error), ...Object(error) }))
    setAnswer(JSON.stringify(result, null, 1))
    if (refreshes) await queryClient.invalidateQueries({ queryKey: refreshes })
  }
  return (
    <Sample title="Changes">
      <SideBySide>
        <Button size="compact" loading={refreshing} onPress={onRefresh}>
          Pull to refresh
        </Button>
        {CHANGES.map((change) => (
          <Button key={change.title} size="compact" variant="secondary" onPress={() => press(change)}>
            {change.title}
          </Button>
        ))}
      </SideBySide>
      {answer !== '' && <Small>{answer}</Small>}
    </Sample>
  )
}

const SHORT = 160

function Answer({ title, queryKey, useData }: Read) {
  const data = useData()
  const drawn = useRef(0)
  drawn.current += 1
  const [isOpen, setOpen] = useState(false)
  const count = Array.isArray(data) ? ` · ${data.length} entries` : ''
  const text = data === undefined ? 'none' : JSON.stringify(data, null, isOpen ? 1 : 0)
  return (
    <Sample title={`${title}${count} · drawn ${drawn.current} times`}>
      <LastFetch queryKey={queryKey} />
      <TapArea onPress={() => setOpen(!isOpen)}>
        <Small>{isOpen || text.length <= SHORT ? text.slice(0, 20_000) : `${text.slice(0, SHORT)}…`}</Small>
      </TapArea>
    </Sample>
  )
}

/** On its own, so that the answer above counts only what its readers are drawn for. */
function LastFetch({ queryKey }: { queryKey: QueryKey }) {
  const state = useSyncExternalStore(
    (onChange) => queryClient.getQueryCache().subscribe(onChange),
    () => queryClient.getQueryState(queryKey),
  )
  const at = state?.dataUpdatedAt ? new Date(state.dataUpdatedAt).toLocaleTimeString() : 'never'
  return <Small>{[`Last answer: ${at}`, state?.fetchStatus === 'fetching' && 'asking', state?.error && `failed: ${state.error.message}`].filter(Boolean).join(' · ')}</Small>
}
