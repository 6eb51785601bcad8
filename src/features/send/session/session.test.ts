// @vitest-environment jsdom
import { beforeEach, expect, test } from 'vitest'
import type { TokenOption } from '@/api'
import { PORTFOLIO_QUERY_KEY } from '@/api'
import { queryClient } from '@/api/query-client'
import type { FriendRecipient } from '@/features/recipients'
import type { FiatDisplay } from '@/money/main-currency'
import {
  formatSendAmountSecondaryLine,
  getAmountEntrySymbol,
  isCardFundable,
  resolveAmountToSend,
  resolveDefaultCurrencyId,
  resolveHintAmountInput,
  resolveSendConfirmAmountLabel,
  resolveSendCurrencies,
  resolveTransferToken,
  useSendSessionStore,
  type AmountEntryMode,
  type SendCurrencyContext,
} from '.'

const holding = (balances: Record<string, string>) =>
  queryClient.setQueryData(PORTFOLIO_QUERY_KEY, {
    balances: Object.entries(balances).map(([token, whole]) => {
      const decimals = token === 'SOL' ? 9 : 6
      return { token, decimals, amount: String(Number(whole) * 10 ** decimals), priceUsd: { SOL: '150', EURC: '1.25' }[token] }
    }),
    totalMarketValueUsd: '0',
  })

beforeEach(() => {
  queryClient.clear()
  holding({ USDC: '5', EURC: '20', SOL: '2', PEBBLE: '40', MOSS: '0' })
})

const ids = (context: SendCurrencyContext) => resolveSendCurrencies(context).map(({ id }) => id)
const held = (id: string) => resolveSendCurrencies({}).find((currency) => currency.id === id)!
const cardDollars = () => resolveSendCurrencies({ flow: 'cardWithdraw', collateralBalance: '30.5' })[0]!

const euros: FiatDisplay = { code: 'EUR', usdToDisplay: (usd) => Number(usd) / 1.25, displayToUsd: (amount) => Number(amount) * 1.25 }
const dollars: FiatDisplay = { code: 'USD', usdToDisplay: (usd) => usd, displayToUsd: (amount) => amount }

test.each([
  [{ flow: 'contactCrypto' }, ['usdc', 'eurc', 'sol', 'pebble']],
  [{ flow: 'bankAccount' }, ['usdc', 'eurc']],
  [{ recipientKind: 'card' }, ['usdc', 'eurc']],
  [{ flow: 'cardWithdraw' }, ['usdc']],
] as const)('%o offers %o', (context, offered) => expect(ids(context)).toEqual(offered))

test('money comes off the card as a token, and only as much as can be taken', () => {
  queryClient.clear()
  expect(cardDollars()).toMatchObject({ kind: 'crypto', symbol: 'USDC', currencyCode: 'USDC', usdPrice: '1', balance: '30.5' })
  expect(resolveSendCurrencies({ flow: 'cardWithdraw' })[0]!.balance).toBe('0')
})

test('the main currency comes first, unless only the other one holds money', () => {
  expect(resolveDefaultCurrencyId({}, 'EUR')).toBe('eurc')
  holding({ SOL: '1', USDC: '5' })
  expect(resolveDefaultCurrencyId({}, 'EUR')).toBe('usdc')
  holding({ SOL: '1', USDC: '0.002', EURC: '0.0027' })
  expect(resolveDefaultCurrencyId({}, 'EUR')).toBe('sol')
  expect(resolveDefaultCurrencyId({ flow: 'card' }, 'EUR')).toBe('eurc')
  holding({})
  expect(resolveDefaultCurrencyId({}, 'EUR')).toBe('eurc')
})

test('each currency has the token that moves for it', () => {
  expect([held('eurc'), held('sol')].map(resolveTransferToken)).toEqual([
    { symbol: 'EURC', decimals: 6 },
    { symbol: 'SOL', decimals: 9 },
  ])
  expect(resolveTransferToken({ id: 'new', kind: 'crypto', symbol: 'NEW' })).toBeUndefined()
  expect([isCardFundable(held('usdc')), isCardFundable(held('eurc')), isCardFundable(held('eurc'), ['eurc'])]).toEqual([true, false, true])
})

test.each<[typed: string, id: string, mode: AmountEntryMode, display: FiatDisplay, sent: string]>([
  ['15', 'sol', 'fiat', dollars, '0.1'],
  ['15', 'sol', 'fiat', euros, '0.125'],
  ['20', 'sol', 'fiat', dollars, '0.133333'],
  ['0.123456789', 'sol', 'crypto', dollars, '0.123456'],
  ['5.0', 'usdc', 'fiat', euros, '5'],
  ['5', 'pebble', 'fiat', dollars, '0'],
  ['5', 'pebble', 'crypto', dollars, '5'],
])('%s typed for %s as %s sends what it is worth, cut and never invented', (typed, id, mode, display, sent) => {
  expect(resolveAmountToSend(typed, held(id), mode, display)).toBe(sent)
})

const NONE = undefined
test.each<[currency: () => TokenOption, mode: AmountEntryMode, display: FiatDisplay, symbol: string, line: string | undefined, quick: string]>([
  [() => held('sol'), 'crypto', dollars, 'SOL', '$3,000', '0.13333333'],
  [() => held('sol'), 'crypto', euros, 'SOL', '$2,400', '0.16666666'],
  [() => held('sol'), 'fiat', dollars, '$', '0.1333 SOL', '20'],
  [() => held('eurc'), 'fiat', dollars, '€', NONE, '20'],
  [() => held('pebble'), 'crypto', dollars, 'PEBBLE', NONE, ''],
  [cardDollars, 'fiat', dollars, '$', NONE, '20'],
  [cardDollars, 'fiat', euros, '€', '$25', '20'],
])('beside and beneath the typed amount, case %#', (currency, mode, display, symbol, line, quick) => {
  expect(getAmountEntrySymbol(currency(), mode, display)).toBe(symbol)
  // The layout follows the app's main currency, which a test leaves at dollars.
  expect(formatSendAmountSecondaryLine('20', currency(), mode, display)?.replace('€', '$')).toBe(line)
  expect(resolveHintAmountInput('20', currency(), mode, display)).toBe(quick)
})

test.each([
  [{ currencyId: 'usdc' }, '$12.50'],
  [{ currencyId: 'sol', entryMode: 'crypto' }, '12.5 SOL'],
  [{ currencyId: 'sol', entryMode: 'fiat' }, '€12.50'],
  [{ currencyId: 'gone' }, '$12.50'],
] as const)('the confirmation shows %o as typed', (draft, label) => {
  expect(resolveSendConfirmAmountLabel('contactCrypto', { amount: '12.50', ...draft }, undefined, euros)).toBe(label)
})

test('another recipient drops the amount, other details of the same one keep it, and a sign-out ends the send', () => {
  const anna = { kind: 'friend', id: 'anna' } as FriendRecipient
  const session = useSendSessionStore.getState()
  session.setSendSource('crypto')
  session.setSendContext(anna, 'contactCrypto')
  session.setAmountDraft({ amount: '5', currencyId: 'usdc' })
  session.updateRecipient({ ...anna, title: 'Anna' })
  expect(useSendSessionStore.getState()).toMatchObject({ recipient: { title: 'Anna' }, flow: 'contactCrypto', amountDraft: { amount: '5' } })
  session.setSendContext(anna, 'contactFiat')
  expect(useSendSessionStore.getState()).toMatchObject({ flow: 'contactFiat', amountDraft: undefined, sendSource: 'crypto' })
  session.clear()
  expect(useSendSessionStore.getState()).toMatchObject({ recipient: undefined, flow: undefined, sendSource: undefined })
})
