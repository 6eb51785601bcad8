/*
 * Shows the sections of the home screen side by side in their states, from loading and empty to
 * large amounts and data that could not be read. The data is fixed and most callbacks do nothing.
 * The exception is the balance: pressing any of the blocks opens the one breakdown drawer.
 */
import { useState } from 'react'
import { ScrollView, View } from 'react-native'
import type { TransactionRowModel } from '@/features/movements'
import { BalanceBlock, BalanceBreakdownDrawer, HomeHeaderRow, QuickActions, TransactionsSection } from '@/features/home'
import type { MissingMoney } from '@/features/portfolio'
import { Sample } from '../Samples'

/**
 * An empty handler, for samples where the presence of a callback matters and its effect does not;
 * others leave the callback out.
 */
const nothing = () => {}

/**
 * Builds a complete card payment and lets a sample name only what differs. The changes are spread
 * last, so a key set to undefined also wins: the received payment below loses the "cafes" category
 * that way.
 */
const row = (id: string, changes: Partial<TransactionRowModel>): TransactionRowModel => ({
  id,
  kind: 'payment',
  status: 'completed',
  title: 'Cafe Luz',
  subtitle: '5 Jul, 14:05',
  amount: '13.9',
  currency: 'USD',
  isPositive: false,
  amountDisplay: 'fiat',
  tokens: [],
  category: 'cafes',
  ...changes,
})

/**
 * An ordinary payment, a receipt with a long name and a large amount, and a failed payment. The
 * ids must stay distinct within the list.
 */
const rows = [
  row('1', {}),
  row('2', {
    kind: 'receive',
    titlePrefix: 'From ',
    title: 'Konstantinos Papadopoulos-Georgiou',
    amount: '1234567.89',
    isPositive: true,
    category: undefined,
    counterpartyInitials: 'KP',
  }),
  row('3', { title: 'Grocery of the third street', status: 'failed', subtitle: 'Failed · 4 Jul, 09:00', category: 'grocery' }),
]

/** While investments have no price, and the card's balance cannot be read. */
const breakdown = [{ key: 'cash', value: '$1,466.5' }, { key: 'savings', value: '$0' }, { key: 'investments' }, { key: 'spending', value: null }] as const

export default function Home() {
  // Shared by all balance blocks, so the drawer shows the same fixed total whichever was pressed.
  // That total of 1466.5 is the cash of 1,466.5 plus savings of 0; the entries without a value add
  // nothing.
  const [isOpen, setOpen] = useState(false)
  // A plain function that returns an element, not a component, so it may use setOpen directly and
  // holds no state. A null amount means there is no balance to show, and the second argument tells
  // the cases apart: without it the sample is loading, with "wallet" the balance is unknown.
  const balance = (amount: string | null, missing?: MissingMoney) => (
    <BalanceBlock balance={amount === null ? null : { amount, currency: 'USD' }} missing={missing} onPress={() => setOpen(true)} />
  )
  // The movement samples make a similar distinction: an empty list alone means there are none,
  // while an empty list with something missing means they could not be read. The breakdown is
  // copied into a new array because the constant is read-only.
  return (
    <ScrollView contentContainerStyle={{ paddingVertical: 16, gap: 24 }}>
      <Sample title="Header: a picture, initials, nobody known">
        <HomeHeaderRow avatarUrl="http://localhost:4700/media/ada.png" onActivityPress={nothing} />
        <HomeHeaderRow initials="AB" />
        <HomeHeaderRow />
      </Sample>
      <Sample title="Balance: loading, empty, small, large, without the card, unknown">
        <View style={{ gap: 24, paddingBottom: 24 }}>
          {balance(null)}
          {balance('0')}
          {balance('1910')}
          {balance('123456789012.34')}
          {balance('1810', 'card')}
          {balance(null, 'wallet')}
        </View>
      </Sample>
      <BalanceBreakdownDrawer open={isOpen} onOpenChange={setOpen} total={{ amount: '1466.5', currency: 'USD' }} missing="card" breakdown={[...breakdown]} />
      <Sample title="Quick actions: all, and without one">
        <QuickActions />
        <QuickActions hiddenActions={['swap']} />
      </Sample>
      <Sample title="Movements: loading, empty, three, some or all that cannot be read">
        <View style={{ gap: 16 }}>
          <TransactionsSection movements={{ is: 'loading' }} onTransactionPress={nothing} />
          <TransactionsSection movements={{ is: 'loaded', rows: [] }} onSeeAll={nothing} onTransactionPress={nothing} />
          <TransactionsSection movements={{ is: 'loaded', rows }} onSeeAll={nothing} onTransactionPress={nothing} />
          <TransactionsSection movements={{ is: 'loaded', rows, missing: 'wallet' }} onSeeAll={nothing} onTransactionPress={nothing} />
          <TransactionsSection movements={{ is: 'loaded', rows: [], missing: 'several' }} onSeeAll={nothing} onTransactionPress={nothing} />
        </View>
      </Sample>
    </ScrollView>
  )
}
