/*
 * Draws transaction rows, icons, day groups and the details sheet from made-up movements, or from
 * real history when there is some. Movements are turned into rows by one shared function, then
 * grouped by day; pressing a row stores its id, and the sheet looks up the movement by that id.
 * Card purchases are built as finished rows and skip the conversion. A full-screen sample repeats
 * the movements up to ten thousand entries to put the list under load.
 */
import { useCallback, useMemo, useState } from 'react'
import { View } from 'react-native'
import { useTransactionHistory, type MovementStatus, type TransactionHistoryItem } from '@/api'
import {
  GroupedTransactionsList,
  groupTransactionsByDay,
  ListSection,
  TransactionDetailsPopup,
  TransactionIcon,
  TransactionRow,
  TransactionRowSkeleton,
  useHistoryRow,
  useTransactionsList,
  type TransactionRowModel,
} from '@/features/movements'
import { AddressIdenticon, AssetHoldingIcon, TokenLogo, TransactionCategoryIcon, type SpendingCategory } from '@/features/movements/icons'
import { AppScreenShell } from '@/ui/layout'
import { FullScreen } from '../FullScreen'
import { Sample, Samples, SideBySide } from '../Samples'

/**
 * The cast means that the compiler doesn't check these names, so a misspelt category would pass
 * unnoticed.
 */
const CATEGORIES = 'cafes grocery transport shopping entertainment health travel bills sport education government charity atm other'.split(' ') as SpendingCategory[]

const ADDRESS = '7xKXtg2CW87d97TXJSDpbD5jBkheTqA83TZRuJosgAsU'

/**
 * Shared by the calls to movement() and raised by each, so the order in which samples are created
 * sets both their ids and their times.
 */
let hours = 0

/**
 * The id is evaluated first and raises the counter that createdAt then uses. The first call gives
 * "off_ramp 1" at 13:05 UTC on 5 July 2025, one hour before 14:05 (month 6 is July). Changes are
 * spread last and override any default.
 */
const movement = (type: TransactionHistoryItem['type'], changes: Partial<TransactionHistoryItem>): TransactionHistoryItem => ({
  id: `${type} ${(hours += 1)}`,
  type,
  status: 'completed',
  amount: '100',
  token: 'USDC',
  createdAt: new Date(Date.UTC(2025, 6, 5, 14, 5) - hours * 3_600_000).toISOString(),
  ...changes,
})

/**
 * The same receipt for each status, so differences between these rows come from the status alone.
 * Its figures agree: 100 less the 0.49 spread is 99.51, which divided by 1.08 and cut to cents is
 * 92.13.
 */
const payout = (status: MovementStatus) =>
  movement('off_ramp', {
    status,
    receipt: {
      payoutCurrency: 'EUR',
      payoutAmount: '92.13',
      fixedFeeInToken: '0',
      spreadFeeInToken: '0.49',
      spreadFeeBps: 50,
      fxRate: 1.08,
      schema: 'bank_sepa',
      recipient: { country: 'DE', iban: 'DE89370400440532013000' },
    },
  })

/**
 * Built once at load, newest first. The fourteenth falls at 00:05 UTC on 5 July and the fifteenth
 * at 23:05 on 4 July, so in UTC the list spans two days and gives the grouping something to split.
 */
const samples = [
  ...(['pending', 'processing', 'completed', 'failed', 'refunded'] as const).map(payout),
  movement('on_ramp', { receipt: { currencyIn: 'EUR', sourceAmount: '100', fee: '1', fxRate: 0.9259, fxMarkupBps: 50 } }),
  movement('p2p_send', {
    counterpartyFirstName: 'Bob',
    counterpartyLastName: 'Lind',
    memo: 'Thanks for the tickets! See you on Saturday at eight, in front of the theatre.',
  }),
  movement('p2p_send', { counterpartyFirstName: 'Konstantinos', counterpartyLastName: 'Papadopoulos-Georgiou', amount: '1234567.89' }),
  movement('p2p_send', { token: 'SOL', amount: '0.5', counterpartyAddress: ADDRESS, txSignature: 'signature' }),
  movement('p2p_receive', { token: 'SOL', amount: '0.5', txSignature: 'receive:1' }),
  movement('withdrawal', { token: 'PEBBLE', counterpartyAddress: ADDRESS }),
  movement('collateral_deposit', {}),
  movement('collateral_withdrawal', {}),
  movement('swap', { metadata: { toToken: 'SOL', toAmount: '0.6666', fee: '0.25' }, txSignature: 'signature' }),
  movement('swap', { status: 'pending', token: 'SOL', amount: '1' }),
]

/**
 * The id is made of category and status and is used as a key, so two purchases alike in both would
 * clash. The one without either gets "undefined undefined", which works for a single such row.
 */
const purchase = (category: SpendingCategory | undefined, changes: Partial<TransactionRowModel>): TransactionRowModel => ({
  id: `${category} ${changes.status}`,
  kind: 'payment',
  title: 'Corner Café',
  subtitle: '5 Jul, 14:05',
  amount: '25',
  currency: 'USD',
  isPositive: false,
  amountDisplay: 'fiat',
  tokens: [],
  category,
  ...changes,
})

const purchases = [
  purchase('cafes', { status: 'completed' }),
  purchase('shopping', { status: 'pending', subtitle: 'Pending · 5 Jul, 14:05' }),
  purchase('travel', { status: 'failed', subtitle: 'Failed · 5 Jul, 14:05' }),
  purchase(undefined, { title: 'Fee', hideAmount: true }),
]

/** Who is signed in sees their own movements in place of the samples. */
export default function Movements() {
  // The default applies to undefined only: a person with an empty history sees an empty list and
  // not the samples. As a module constant it also keeps its identity, so the memos below aren't
  // recomputed on each render.
  const { data: movements = samples } = useTransactionHistory()
  const toRow = useHistoryRow()
  const rows = useMemo(() => movements.map(toRow), [movements, toRow])
  // Rows and movements are paired by position. That holds because rows is a plain map of
  // movements; filtering or sorting either one alone would attach the wrong times.
  const groups = useMemo(() => groupTransactionsByDay(rows.map((transaction, index) => ({ at: movements[index]!.createdAt, transaction }))), [movements, rows])
  // Keeps the id and not the movement, so the sheet shows the current data after a refresh.
  // Undefined matches nothing and leaves the sheet without an item.
  const [openId, setOpenId] = useState<string>()
  // Keeps the same function between renders, so the list isn't handed a new handler each time the
  // sheet opens or closes.
  const open = useCallback(({ id }: TransactionRowModel) => setOpenId(id), [])

  return (
    <Samples>
      <Sample title="Spending categories">
        <SideBySide>
          {CATEGORIES.map((category) => (
            <TransactionCategoryIcon key={category} category={category} size={56} />
          ))}
        </SideBySide>
      </Sample>
      <Sample title="Icons of a details sheet">
        <SideBySide>
          {[...rows, ...purchases].map((transaction) => (
            <TransactionIcon key={transaction.id} transaction={transaction} size={56} />
          ))}
        </SideBySide>
      </Sample>
      <Sample title="Addresses, tokens and holdings">
        <SideBySide>
          {['abc', ADDRESS, 'Ada'].map((address) => (
            <AddressIdenticon key={address} address={address} />
          ))}
          <TokenLogo symbol="USDC" size={40} />
          <TokenLogo symbol="USDC" size={40} coin />
          <TokenLogo symbol="WETH" size={40} />
          <AssetHoldingIcon holding={{ symbol: 'EUR', countryCode: 'EU' }} />
        </SideBySide>
      </Sample>
      <View style={{ marginHorizontal: -16, gap: 24 }}>
        <ListSection
          title="Card"
          onSeeAll={() => {}}
          data={purchases}
          keyExtractor={({ id }) => id}
          renderItem={(transaction) => <TransactionRow transaction={transaction} />}
        />
        <GroupedTransactionsList groups={groups} onPressTransaction={open} />
        <ListSection data={[1, 2]} keyExtractor={String} renderItem={() => <TransactionRowSkeleton />} />
      </View>
      <FullScreen name="10,000 of them">{(close) => <Many movements={movements} onBack={close} />}</FullScreen>
      <TransactionDetailsPopup item={movements.find(({ id }) => id === openId)} onClose={() => setOpenId(undefined)} />
    </Samples>
  )
}

/**
 * Twelve hours: 12 × 3,600,000 milliseconds.
 */
const HALF_A_DAY_MS = 43_200_000

/**
 * Repeats the given movements in turn: with the fifteen samples, entry 15 is built from the first
 * one again. Each copy gets its own time before it is turned into a row.
 */
function Many({ movements, onBack }: { movements: TransactionHistoryItem[]; onBack: () => void }) {
  const toRow = useHistoryRow()
  // The times are random, so the memo also keeps them still; without it each render would scatter
  // the entries over new days and convert them all again.
  const groups = useMemo(() => {
    const entries = Array.from({ length: 10_000 }, (_, n) => {
      // Entry n lies somewhere between 0 and n half-days before 5 July 2025, UTC. Entry 0 is
      // exactly midnight, and the last can reach back almost 5,000 days. The times don't fall
      // steadily with n.
      const createdAt = new Date(Date.UTC(2025, 6, 5) - n * HALF_A_DAY_MS * Math.random()).toISOString()
      return { at: createdAt, transaction: toRow({ ...movements[n % movements.length]!, createdAt }) }
    })
    return groupTransactionsByDay(entries)
  }, [movements, toRow])
  // The call inside the props is a hook, so it must run on each render and can't be moved behind a
  // condition.
  return <AppScreenShell title="10,000 movements" onBack={onBack} list={useTransactionsList(groups, onBack)} />
}
