// @vitest-environment jsdom
import { expect, test } from 'vitest'
import type { ApiCard, CardCollateral } from '@/api'
import { cardRecipients } from './card-recipients'

/**
 * The cast lets the card carry only the fields these tests need; the others spread it and override
 * single fields.
 */
const card = { id: 'card-1', status: 'active', last4: '4821' } as ApiCard
const collateral: CardCollateral = { depositAddress: 'here', tokens: [{ symbol: 'USDC', balance: '120.50' }] }

// The spending power is in cents and the balances are in dollars: 10_000 cents leave 100 of the
// 120.50 to withdraw and hold back 20.50. A negative power holds back everything, an undefined one
// nothing.
test.each<[string, number | undefined, string, string]>([
  ['what backs spending', 10_000, '100', '20.5'],
  ['all, while the card is in debt', -500, '0', '120.5'],
  ['nothing, as long as nobody knows the spending power', undefined, '120.5', '0'],
])('held back on the card is %s', (_, spendingPower, collateralBalance, collateralOnHold) => {
  expect(cardRecipients([card], collateral, spendingPower)).toMatchObject([{ depositAddress: 'here', collateralBalance, collateralOnHold }])
})

test('a card without a name is called by its last digits, and a closed one takes no money', () => {
  const cards: ApiCard[] = [
    { ...card, displayName: '  ' },
    { ...card, id: 'card-2', displayName: ' ADA ' },
    { ...card, id: 'card-3', status: 'canceled' },
  ]
  // The blank name is trimmed to nothing and gives way to the number, ' ADA ' loses its spaces,
  // and the canceled third card drops out.
  expect(cardRecipients(cards, collateral).map(({ title, subtitle }) => [title, subtitle])).toEqual([
    ['•••• 4821', '•••• 4821'],
    ['ADA', '•••• 4821'],
  ])
})

// `toBe` compares identity, so a fresh empty array would fail here although it looks equal.
test('no card can be reached before its address is there, and the empty list stays one and the same', () => {
  const none = cardRecipients([card], { tokens: [] })
  expect(none).toEqual([])
  expect(cardRecipients([{ ...card, status: 'canceled' }], collateral)).toBe(none)
  expect(cardRecipients(undefined, null)).toBe(none)
})
