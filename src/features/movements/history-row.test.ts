/*
 * Pins how an item of the history becomes a row: its title, the other side, card moves, amounts,
 * tokens and subtitle. Most rules stand in one table run against the same surroundings, followed
 * by cases where those surroundings are unknown. The rest covers conversion to the display
 * currency, initials and shortened addresses.
 */
import { expect, test } from 'vitest'
import type { TransactionHistoryItem } from '@/api'
import { applyDisplayCurrency } from './amounts'
import { initialsFrom, shortenAddress } from './counterparty'
import { historyItemToTransaction, type Surroundings } from './history-row'
import type { TransactionRowModel } from './row-model'

/**
 * This and the next address are both listed in `cardAddresses`, and either one turns a movement
 * into a card move. The titles "Depo…Card" and "Prox…Card" are their short forms.
 */
const DEPOSIT = 'DepositAddressOfTheCard'
const PROXY = 'ProxyAddressOfTheCard'
const STRANGER = '7xKXtg2CW87d97TXJSDpbD5j'

/**
 * The price of 150.1 makes 2 SOL worth the 300.2 expected below. PEBBLE's price of 0 counts as
 * none, so it is told by its number, and GOLD gets its logo from the token list, as it has no
 * balance. The cast allows for leaving out what the cases do not need.
 */
const around = {
  portfolio: {
    balances: [
      { token: 'SOL', amount: '1', decimals: 9, priceUsd: '150.1', logoUrl: 'sol.png' },
      { token: 'PEBBLE', amount: '1', decimals: 6, priceUsd: '0' },
    ],
    totalMarketValueUsd: '0',
  },
  cardAddresses: [DEPOSIT, PROXY],
  tokens: [{ symbol: 'GOLD', iconUrl: 'gold.png' }],
} as unknown as Surroundings

/** Texts are their keys, so the rows show which rule chose them. */
const t = (key: string) => key.replace('activity.', '')

/**
 * Two dollars in a completed state, so a case spells out just what differs. Month 6 is July, and
 * the date is built from local parts, which lets "5 Jul, 09:05" hold in any time zone.
 */
const item = (type: TransactionHistoryItem['type'], changes: Partial<TransactionHistoryItem> = {}): TransactionHistoryItem => ({
  id: 'mv-1',
  type,
  status: 'completed',
  amount: '2',
  token: 'USDC',
  createdAt: new Date(2025, 6, 5, 9, 5).toISOString(),
  ...changes,
})

/**
 * Has name, tag and address at once, so that a case shows which of them wins.
 */
const bob = { counterpartyFirstName: 'Bob', counterpartyLastName: 'van Lind', counterpartyUsername: 'bob_2', counterpartyAddress: STRANGER }
/**
 * Sets these fields to null instead of leaving them out; the row must come out the same as for
 * nobody known.
 */
const nothing = Object.fromEntries([...Object.keys(bob), 'counterpartyAvatarUrl', 'memo', 'metadata'].map((field) => [field, null]))
/**
 * What a stablecoin's side of a movement is expected to look like, whichever stablecoin it is.
 */
const usd = { currency: 'USD', countryCode: 'US' }

// Each case lists just the fields it is about. A field given as `undefined` is a check as well:
// the row must not have a value there, as with the address of a friend.
test.each<[string, TransactionHistoryItem, Partial<TransactionRowModel>]>([
  [
    'money sent to the card’s address moves to the card',
    item('p2p_send', { ...bob, counterpartyAddress: DEPOSIT }),
    { kind: 'send', title: 'types.moveToSpending', titlePrefix: undefined, spendingBalanceMove: 'to', counterpartyInitials: undefined, tokens: [usd] },
  ],
  [
    'money received from the card names the address, but no person',
    item('p2p_receive', { counterpartyAddress: PROXY }),
    { titlePrefix: 'from ', title: 'Prox…Card', spendingBalanceMove: 'from', counterpartyAddress: undefined, tokens: [usd] },
  ],
  ['a receipt alone can tell of the card', item('withdrawal', { receipt: { collateralAddress: 'any' } }), { title: 'types.withdrawal', spendingBalanceMove: 'to' }],
  ['an exchange can end on the card', item('swap', { counterpartyAddress: DEPOSIT }), { kind: 'swap', title: 'types.moveToSpending', spendingBalanceMove: 'to' }],
  ['a friend has a name', item('p2p_send', bob), { titlePrefix: 'to ', title: 'Bob van Lind', counterpartyInitials: 'BL', counterpartyAddress: undefined }],
  ['or only a tag', item('p2p_send', { counterpartyUsername: 'bob_2' }), { titlePrefix: 'to ', title: 'bob_2', counterpartyInitials: 'B' }],
  ['a stranger has an address', item('p2p_receive', { counterpartyAddress: STRANGER }), { titlePrefix: 'from ', title: '7xKX…bD5j', counterpartyAddress: STRANGER }],
  ['nobody has neither', item('p2p_send'), { titlePrefix: undefined, title: 'types.sent', spendingBalanceMove: undefined }],
  ['what is not known may come as null', item('p2p_receive', { ...nothing, receipt: null as never }), { titlePrefix: undefined, title: 'types.received' }],
  [
    'a reward comes from nobody',
    item('referral_reward', { ...bob, counterpartyAvatarUrl: 'bob.png' }),
    { kind: 'receive', isPositive: true, title: 'types.referralReward', counterpartyInitials: undefined, counterpartyAvatarUrl: undefined },
  ],
  ['stablecoins are money', item('withdrawal'), { amount: '2', currency: 'USD', amountDisplay: 'fiat', secondaryAmount: undefined, rail: undefined }],
  [
    'tokens are told by their value',
    item('deposit', { token: 'SOL' }),
    {
      amount: '300.2',
      currency: 'USD',
      amountDisplay: 'fiat',
      secondaryAmount: '2',
      secondaryCurrency: 'SOL',
      tokens: [{ currency: 'SOL', symbol: 'SOL', logoUrl: 'sol.png' }],
    },
  ],
  ['without a price by their number', item('deposit', { token: 'PEBBLE' }), { amount: '2', currency: 'PEBBLE', amountDisplay: 'token', secondaryAmount: undefined }],
  ['a payout goes over a bank', item('off_ramp'), { rail: 'bank', kind: 'send' }],
  ['and whatever else is said to', item('deposit', { fiatRail: true }), { rail: 'bank' }],
  [
    'an exchange shows both sides',
    item('swap', { token: 'USDC', metadata: { toToken: 'GOLD', toAmount: '0.5', fee: '0' } }),
    {
      title: 'USD → GOLD',
      isPositive: false,
      secondaryAmount: '0.5',
      secondaryAmountDisplay: 'token',
      tokens: [
        { ...usd, symbol: 'USDC' },
        { currency: 'GOLD', symbol: 'GOLD', logoUrl: 'gold.png' },
      ],
    },
  ],
  ['or the one that is known', item('swap'), { title: 'types.swap', tokens: [{ ...usd, symbol: 'USDC' }], secondaryAmount: undefined }],
  ['a settled movement shows its time', item('deposit'), { subtitle: '5 Jul, 09:05' }],
  ['any other its status too', item('deposit', { status: 'refunded' }), { subtitle: 'status.refunded · 5 Jul, 09:05' }],
  ['an impossible date shows nothing', item('deposit', { createdAt: '2025-13-45T00:00:00Z' }), { subtitle: '' }],
  ['and leaves the status', item('deposit', { createdAt: '', status: 'failed' }), { subtitle: 'status.failed' }],
  ['unknown kinds and states still have a row', item('airdrop' as 'deposit', { status: 'on_hold' as 'failed' }), { title: 'types.withdrawal', subtitle: '5 Jul, 09:05' }],
])('%s', (_, movement, expected) => {
  const row = historyItemToTransaction(movement, t, around)
  // Reduces the row to the fields that the case names, `undefined` ones included, so that the
  // others cannot fail it.
  const asked = Object.keys(expected) as (keyof TransactionRowModel)[]
  expect(Object.fromEntries(asked.map((field) => [field, row[field]]))).toEqual(expected)
})

// Missing card addresses are not the same as an empty list. While they are missing, the address
// might be the card's, so the title stays general and no counterparty is told; an empty list rules
// the card out, and the address is shown. A name is shown either way.
test('with nothing known around it, a movement keeps its tokens, and an address that may be the card’s is no stranger', () => {
  const toAddress = item('p2p_send', { token: 'SOL', counterpartyAddress: DEPOSIT })
  // Without a portfolio there is no price, so the amount stays 2 SOL.
  expect(historyItemToTransaction(toAddress, t, {})).toMatchObject({ title: 'types.sent', counterpartyAddress: undefined, amount: '2', amountDisplay: 'token' })
  expect(historyItemToTransaction(toAddress, t, { cardAddresses: [] })).toMatchObject({ title: 'Depo…Card', counterpartyAddress: DEPOSIT })
  expect(historyItemToTransaction(item('p2p_send', bob), t, {})).toMatchObject({ title: 'Bob van Lind' })
})

test('only rows in dollars are converted', () => {
  // Answers "1.85" whatever it is asked, which makes a converted row easy to tell from an
  // untouched one.
  const euros = { code: 'EUR', usdToDisplay: () => '1.85', displayToUsd: (amount: unknown) => amount } as Parameters<typeof applyDisplayCurrency>[1]
  const dollars = historyItemToTransaction(item('deposit'), t, around)
  // Conversion replaces amount and currency and leaves the rest of the row as it was.
  expect(applyDisplayCurrency(dollars, euros)).toEqual({ ...dollars, amount: '1.85', currency: 'EUR' })
  const swap = historyItemToTransaction(item('swap'), t, around)
  // Four reasons to leave a row alone: it is a swap, its amount is hidden, it is in another
  // currency already, or it counts tokens.
  const others = [swap, { ...dollars, hideAmount: true }, { ...dollars, currency: 'EUR' }, { ...dollars, amountDisplay: 'token' as const }]
  // `toBe` asks for the very same object, so a copy with equal fields would fail.
  for (const row of others) expect(applyDisplayCurrency(row, euros)).toBe(row)
})

// The first and the last word count, whatever the spaces around them: "ada maria berg" gives A and
// B. A blank name gives a question mark.
test.each([
  ['  ada  maria berg ', 'AB'],
  ['ada', 'A'],
  ['   ', '?'],
])('the initials of "%s" are %s', (name, initials) => expect(initialsFrom(name)).toBe(initials))

// The border lies between ten and eleven characters: ten stay whole, eleven become four, an
// ellipsis and four.
test('an address is shortened only when that makes it shorter', () => {
  expect(['1234567890', '12345678901'].map(shortenAddress)).toEqual(['1234567890', '1234…8901'])
})
