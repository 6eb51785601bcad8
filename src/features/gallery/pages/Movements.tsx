import { View } from 'react-native'
import { ListSection, TransactionIcon, TransactionRow, type TransactionRowModel } from '@/features/activity'
import { AddressIdenticon, AssetHoldingIcon, TokenLogo, TransactionCategoryIcon, type SpendingCategory } from '@/features/activity/icons'
import { Sample, Samples, SideBySide } from '../Samples'

const CATEGORIES: SpendingCategory[] = [
  'cafes',
  'grocery',
  'transport',
  'shopping',
  'entertainment',
  'health',
  'travel',
  'bills',
  'sport',
  'education',
  'government',
  'charity',
  'atm',
  'other',
]

const usd = { currency: 'USD', symbol: 'USDC', countryCode: 'US' }
const sol = { currency: 'SOL', symbol: 'SOL' }
const ADDRESS = '7xKXtg2CW87d97TXJSDpbD5jBkheTqA83TZRuJosgAsU'

const row = (changes: Partial<TransactionRowModel>): TransactionRowModel => ({
  id: JSON.stringify(changes),
  kind: 'send',
  status: 'completed',
  title: 'Sent',
  subtitle: '5 Jul, 14:05',
  amount: '25',
  currency: 'USD',
  isPositive: false,
  amountDisplay: 'fiat',
  tokens: [usd],
  ...changes,
})

const rows = [
  row({ titlePrefix: 'To ', title: 'Bob Lind', counterpartyInitials: 'BL' }),
  row({ titlePrefix: 'To ', title: 'Konstantinos Papadopoulos-Georgiou', counterpartyInitials: 'KP', amount: '1234567.89' }),
  row({ kind: 'receive', isPositive: true, titlePrefix: 'From ', title: '7xKX…gAsU', tokens: [sol], secondaryAmount: '0.5', secondaryCurrency: 'SOL' }),
  row({ title: 'Cash out', rail: 'bank', status: 'processing', subtitle: 'In progress · 5 Jul, 14:05' }),
  row({ title: 'Cash out', rail: 'bank', status: 'failed', subtitle: 'Failed · 5 Jul, 14:05' }),
  row({ title: 'Cash out', rail: 'bank', status: 'refunded', subtitle: 'Canceled · 5 Jul, 14:05' }),
  row({ title: 'Move to Spending Balance', spendingBalanceMove: 'to' }),
  row({ title: 'Move from Spending Balance', spendingBalanceMove: 'from', isPositive: true, kind: 'receive' }),
  row({ title: 'Withdrawal', tokens: [], counterpartyAddress: ADDRESS, amountDisplay: 'token', currency: 'PEBBLE' }),
  row({ title: 'Deposit', tokens: [], kind: 'receive', isPositive: true, amountDisplay: 'token', currency: 'PEBBLE' }),
  row({
    kind: 'swap',
    title: 'USD → SOL',
    tokens: [usd, sol],
    secondaryAmount: '0.1666',
    secondaryCurrency: 'SOL',
    secondaryAmountDisplay: 'token',
  }),
  row({ kind: 'payment', title: 'Corner Café', category: 'cafes', tokens: [] }),
  row({ kind: 'payment', title: 'Card payment', category: 'shopping', status: 'pending', subtitle: 'Pending · 5 Jul, 14:05', tokens: [] }),
  row({ kind: 'payment', title: 'Fee', tokens: [], hideAmount: true }),
]

export default function Movements() {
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
          {rows.map((transaction) => (
            <TransactionIcon key={transaction.id} transaction={transaction} size={56} />
          ))}
        </SideBySide>
      </Sample>
      <Sample title="Addresses, tokens and holdings">
        <SideBySide>
          {['abc', ADDRESS, 'Ada', ''].map((address) => (
            <AddressIdenticon key={address} address={address} />
          ))}
          <TokenLogo symbol="USDC" size={40} />
          <TokenLogo symbol="USDC" size={40} coin />
          <TokenLogo symbol="WETH" size={40} />
          <AssetHoldingIcon holding={{ symbol: 'EUR', countryCode: 'EU' }} />
        </SideBySide>
      </Sample>
      <View style={{ marginHorizontal: -16 }}>
        <ListSection
          title="Rows"
          onSeeAll={() => {}}
          data={rows}
          keyExtractor={({ id }) => id}
          renderItem={(transaction) => <TransactionRow transaction={transaction} onPress={() => {}} />}
        />
      </View>
    </Samples>
  )
}
