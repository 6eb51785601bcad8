/*
 * Draws a page for working the app's data layer by hand: queries appear with their raw answers as
 * JSON, and a row of buttons at the top fires mutations and single requests. Reads and changes do
 * not call each other; they meet in the shared query client. A press prints what its request
 * returned or how it failed, and an answer further down moves when the cache entry behind it is
 * written or refetched. Some changes name the key to invalidate afterwards, while those built from
 * mutation hooks name none.
 */
import type { QueryKey } from '@tanstack/react-query'
import { useRef, useState, useSyncExternalStore } from 'react'
import { Button, TapArea, Text } from '@/ui'
import { typographyStyles } from '@/ui/tokens'
import {
  CARD_AGREEMENTS_QUERY_KEY,
  CARD_BALANCE_QUERY_KEY,
  CARD_COLLATERAL_QUERY_KEY,
  CARD_TRANSACTIONS_ALL_QUERY_KEY,
  CARDS_QUERY_KEY,
  createVirtualAccount,
  downloadCardStatement,
  DUE_KYC_STATUS_QUERY_KEY,
  EUR_USD_RATE_QUERY_KEY,
  FIAT_TRANSACTIONS_QUERY_KEY,
  getCardSecrets,
  getReferralMe,
  getSwapQuote,
  getWithdrawQuote,
  KYC_STATUS_QUERY_KEY,
  kycEndorsementQueryKey,
  PORTFOLIO_QUERY_KEY,
  recordCardTopUp,
  REFERRAL_ROLES_QUERY_KEY,
  requestKycEndorsement,
  resolveTokenOptions,
  simulatePayin,
  snapshotCardBalance,
  TRANSACTION_HISTORY_QUERY_KEY,
  useAddFriend,
  useAllCardTransactionsQuery,
  useCardAgreementsQuery,
  useCardBalance,
  useCardCollateral,
  useCardsQuery,
  useCardTransactionsQuery,
  useContactsOverview,
  useDueKycStatus,
  useEurUsdRate,
  useFiatChannels,
  useIssueCard,
  useKycEndorsement,
  useKycStatus,
  useMe,
  usePortfolio,
  USER_ME_QUERY_KEY,
  useReferralAccess,
  useRefreshBalances,
  useRemoveFriend,
  useSaveWalletContact,
  useSetCardPin,
  useSupportedTokens,
  useTransactionHistory,
  useUpdateCard,
  useUpdateWalletContactLabel,
  useVirtualAccounts,
  VIRTUAL_ACCOUNTS_QUERY_KEY,
  type ApiCard,
  type ContactsOverview,
} from '@/api'
import { useFiatTransactions } from '@/api/history'
import { queryClient } from '@/api/query-client'
import { cachedFile } from '@/platform/cached-files'
import { Sample, Samples, SideBySide } from '../Samples'

/**
 * The useData function calls hooks, so it may run only while a component is drawn, and on each
 * draw. Nothing in the type ties queryKey to the query that useData reads: a key that differs from
 * it would show the fetch state of another entry. The title doubles as the React key and must be
 * unique.
 */
type Read = { title: string; queryKey: QueryKey; useData: () => unknown }
type Change = { title: string; run: () => Promise<unknown>; refreshes?: QueryKey }

/**
 * Looks into the cache without subscribing or fetching, so a caller gets what is there at that
 * moment, and an empty list before the cards have been loaded.
 */
const cards = () => queryClient.getQueryData<ApiCard[]>(CARDS_QUERY_KEY) ?? []
/**
 * With no card cached this gives an empty id instead of throwing, so the change still runs and its
 * outcome is printed.
 */
const firstCard = () => cards()[0]?.id ?? ''
const contacts = () => queryClient.getQueryData<ContactsOverview>(['contacts'])

/**
 * Resolves with the file's address only after the download has finished. A failed download rejects
 * and reaches the page through the catch in press.
 */
async function statement(monthsBack: number): Promise<string> {
  const day = new Date()
  // The day is set to 1 in the same call as the month. On 31 March, going back one month with the
  // day kept would ask for 31 February and roll over into March again. Negative months roll back
  // the year: 13 months before January 2025 is December 2023.
  day.setMonth(day.getMonth() - monthsBack, 1)
  // Months count from 0 in JavaScript, so December is 11 and needs the 1 added to give a name such
  // as statement_2023_12.pdf.
  const address = cachedFile(`statement_${day.getFullYear()}_${day.getMonth() + 1}.pdf`)
  await downloadCardStatement(day.getFullYear(), day.getMonth() + 1, address)
  return address
}

/**
 * These functions call hooks although they sit in a plain list. That works because each entry is
 * drawn by its own Answer, which calls the same useData on every draw. Calling them outside a
 * component would break the rules of hooks.
 */
const READS: Read[] = [
  { title: 'Me', queryKey: USER_ME_QUERY_KEY, useData: () => useMe().data },
  { title: 'Portfolio', queryKey: PORTFOLIO_QUERY_KEY, useData: () => usePortfolio().data },
  { title: 'Euro rate', queryKey: EUR_USD_RATE_QUERY_KEY, useData: () => useEurUsdRate().data },
  { title: 'Tokens', queryKey: ['tokens', 'supported'], useData: () => useSupportedTokens().data },
  { title: 'Activity', queryKey: TRANSACTION_HISTORY_QUERY_KEY, useData: () => useTransactionHistory().data },
  { title: 'Bank movements', queryKey: FIAT_TRANSACTIONS_QUERY_KEY, useData: () => useFiatTransactions().data },
  { title: 'Bank channels', queryKey: ['fiat', 'channels'], useData: () => useFiatChannels().data },
  { title: 'Virtual accounts', queryKey: VIRTUAL_ACCOUNTS_QUERY_KEY, useData: () => useVirtualAccounts().data },
  { title: 'Cards', queryKey: CARDS_QUERY_KEY, useData: () => useCardsQuery().data },
  { title: 'Card balance', queryKey: CARD_BALANCE_QUERY_KEY, useData: () => useCardBalance().data },
  { title: 'Card collateral', queryKey: CARD_COLLATERAL_QUERY_KEY, useData: () => useCardCollateral().data },
  { title: 'Card agreements', queryKey: CARD_AGREEMENTS_QUERY_KEY, useData: () => useCardAgreementsQuery().data },
  { title: 'Card transactions', queryKey: CARD_TRANSACTIONS_ALL_QUERY_KEY, useData: () => useAllCardTransactionsQuery().data },
  { title: 'The first card’s last 30 days', queryKey: ['cards', 'transactions', 'card-1'], useData: () => useCardTransactionsQuery(useCardsQuery().data?.[0]?.id).data },
  { title: 'Contacts', queryKey: ['contacts'], useData: () => useContactsOverview().data },
  { title: 'Card issuer’s check', queryKey: KYC_STATUS_QUERY_KEY, useData: () => useKycStatus().data },
  { title: 'Due diligence', queryKey: DUE_KYC_STATUS_QUERY_KEY, useData: () => useDueKycStatus().data },
  { title: 'Endorsement for dirhams', queryKey: kycEndorsementQueryKey('aed_local'), useData: () => useKycEndorsement('aed_local').data },
  { title: 'Referral access', queryKey: REFERRAL_ROLES_QUERY_KEY, useData: () => useReferralAccess() },
]

/**
 * Requests that need no hook, so the list can be a constant. A function that might throw at once
 * is wrapped in async, because press attaches its catch to the returned promise and would miss a
 * plain throw. The top-up is counted in cents: 2500 is 25 dollars.
 */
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
  { title: 'Ask for the dirham endorsement', run: () => requestKycEndorsement('aed_local'), refreshes: kycEndorsementQueryKey('aed_local') },
  { title: 'This month’s statement', run: () => statement(0) },
  { title: 'The month without one', run: () => statement(13) },
  { title: 'A top-up of 25 dollars', run: async () => recordCardTopUp(2500, snapshotCardBalance()) },
  { title: 'Partner record', run: getReferralMe },
]

/** Changes that write into the cache themselves. */
function useWritingChanges(): Change[] {
  // These are hook calls inside an array literal. They run from left to right on every draw, so
  // their order stays fixed; none may be made conditional.
  const [card, issue, pin] = [useUpdateCard(), useIssueCard(), useSetCardPin()]
  const [addFriend, removeFriend, saveWallet, renameWallet] = [useAddFriend(), useRemoveFriend(), useSaveWalletContact(), useUpdateWalletContactLabel()]
  // The list is rebuilt on every draw, but the ids are looked up inside run, at the moment of the
  // press. A card that has just entered the cache is therefore used without waiting for a redraw.
  return [
    {
      title: 'Lock or unlock the first card',
      // Only a locked card is set to active. Any other status, or no cached card, asks for locked.
      // The limit in the next change is in cents: 10,000 is 100 dollars.
      run: () => card.mutateAsync({ cardId: firstCard(), dto: { status: cards()[0]?.status === 'locked' ? 'active' : 'locked' } }),
    },
    { title: 'Limit it to 100 dollars', run: () => card.mutateAsync({ cardId: firstCard(), dto: { limitAmount: 10_000 } }) },
    { title: 'Set its PIN', run: () => pin.mutateAsync({ cardId: firstCard(), pin: '2580' }) },
    { title: 'Reveal it', run: () => getCardSecrets(firstCard()) },
    { title: 'Issue a card', run: () => issue.mutateAsync({ type: 'virtual' }) },
    { title: 'Add nikos as a friend', run: () => addFriend.mutateAsync({ username: 'nikos' }) },
    { title: 'Remove the last friend', run: () => removeFriend.mutateAsync(contacts()?.friends.at(-1)?.id ?? '') },
    { title: 'Save a wallet', run: () => saveWallet.mutateAsync({ label: 'Savings', solanaAddress: 'So11111111111111111111111111111111111111112' }) },
    {
      title: 'Rename the first wallet',
      // The time in the label makes presses in different seconds give different names, so that a
      // repeated rename can be seen.
      run: () => renameWallet.mutateAsync({ contactId: contacts()?.wallets[0]?.id ?? '', label: `Wallet at ${new Date().toLocaleTimeString()}` }),
    },
  ]
}

/** Every query with its answer, and every change. */
export default function Data() {
  // This component holds no state, so a press or a new answer redraws the part concerned and not
  // the whole list.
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
  const writing = useWritingChanges()
  // Runs one change, prints its outcome, then refetches what it touched. A failure is turned into
  // an ordinary result, so the steps after it still run.
  const press = async ({ run, refreshes }: Change) => {
    // The name and message of an Error are not enumerable, and JSON would print it as an empty
    // object. The text is therefore stored under refused, and the spread adds own fields: an Error
    // "x" with a code "y" prints as refused "Error: x" and code "y".
    const result = await run().catch((error: unknown) => ({ refused: String(error), ...Object(error) }))
    setAnswer(JSON.stringify(result, null, 1))
    // Comes after the answer is shown, so the refetch does not delay it, and runs after a refused
    // change too.
    if (refreshes) await queryClient.invalidateQueries({ queryKey: refreshes })
  }
  return (
    <Sample title="Changes">
      <SideBySide>
        <Button size="compact" loading={refreshing} onPress={onRefresh}>
          Pull to refresh
        </Button>
        {[...CHANGES, ...writing].map((change) => (
          <Button key={change.title} size="compact" variant="secondary" onPress={() => press(change)}>
            {change.title}
          </Button>
        ))}
      </SideBySide>
      {answer !== '' && <Small>{answer}</Small>}
    </Sample>
  )
}

/**
 * The number of characters a closed answer may show before it is cut.
 */
const SHORT = 160

function Answer({ title, queryKey, useData }: Read) {
  const data = useData()
  const drawn = useRef(0)
  // Counted in a ref during the draw, since counting in state would cause another draw and never
  // settle. Opening or closing the answer adds to the count as well.
  drawn.current += 1
  const [isOpen, setOpen] = useState(false)
  const count = Array.isArray(data) ? ` · ${data.length} entries` : ''
  // JSON.stringify gives no string for undefined, and text.length below would then fail, hence the
  // word "none"; null prints as null. Closed, the JSON is compact, and 500 characters become the
  // first 160 and an ellipsis. Open, it is indented and ends at 20,000.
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
  // The listener hears updates of all queries, but React compares the snapshots and redraws only
  // when the state object under this key has been replaced.
  const state = useSyncExternalStore(
    // The cache also tells of readers that join while they are drawn.
    (onChange) => queryClient.getQueryCache().subscribe(({ type }) => type === 'updated' && onChange()),
    () => queryClient.getQueryState(queryKey),
  )
  // The time is 0 until a first success, and there is no state before the query exists; both read
  // as "never". A failed refetch keeps the earlier time, so one line can show a time and a failure
  // together.
  const at = state?.dataUpdatedAt ? new Date(state.dataUpdatedAt).toLocaleTimeString() : 'never'
  return (
    <Small>{[`Last answer: ${at}`, state?.fetchStatus === 'fetching' && 'asking', state?.error && `failed: ${state.error.message}`].filter(Boolean).join(' · ')}</Small>
  )
}
