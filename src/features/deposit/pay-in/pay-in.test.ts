/*
 * Checks the arithmetic of amount entries and the handling of card data, without drawing a screen.
 * Two made-up display currencies and two assets run through both units, so each conversion is met
 * in both directions.
 */
import { expect, test } from 'vitest'
import { detectCardNetwork, toMoney, money } from '@/money'
import type { FiatDisplay } from '@/money/main-currency'
import { moneyEntry, tokenEntry, type TokenUnit } from './amount/amount-entry'
import { applyDepositCardCustomName, getDepositCardTitle, tokenizeDepositCard } from './card/deposit-card'

/**
 * Display and dollars are the same here, so these rows show the token's price alone.
 */
const dollars: FiatDisplay = { code: 'USD', usdToDisplay: (usd) => usd, displayToUsd: (amount) => amount }
/**
 * One euro is 1.25 dollars: 18.45 dollars show as 14.76 euros, and 60 euros count as 75 dollars.
 */
const euros: FiatDisplay = { code: 'EUR', usdToDisplay: (usd) => toMoney(money(usd).div(1.25)), displayToUsd: (amount) => toMoney(money(amount).times(1.25)) }
/**
 * Has no price of its own; the expected figures rest on 150 dollars a token.
 */
const sol = { symbol: 'SOL', cryptoIcon: 'sol' }
/**
 * A price of zero would be the divisor when money is turned into tokens. The rows expect zero
 * tokens then.
 */
const moss = { symbol: 'MOSS', priceUsd: '0' }

// In the second row 0.123 × 150 is 18.45 dollars for the card. The quick amount of 10 euros is
// 12.5 dollars, so 12.5 / 150 gives '0.08333333'. The first row shows that decimals are cut, not
// rounded: 10 / 150 ends in 6.
test.each<[string, typeof sol, TokenUnit, FiatDisplay, string, string[]]>([
  ['tokens', sol, 'crypto', dollars, '0.5', ['$75', '0.06666666', '0.5 SOL', '75']],
  ['tokens, for whoever counts in euros', sol, 'crypto', euros, '0.123', ['€14.76', '0.08333333', '0.123 SOL', '18.45']],
  ['dollars', sol, 'fiat', dollars, '75', ['0.5 SOL', '10', '0.5 SOL', '75']],
  ['euros', sol, 'fiat', euros, '60', ['0.5 SOL', '10', '0.5 SOL', '75']],
  ['a worthless token', moss as never, 'fiat', dollars, '75', ['0 MOSS', '10', '0 MOSS', '75']],
  ['worthless tokens', moss as never, 'crypto', dollars, '2', ['$0', '0.00000000', '2 MOSS', '0']],
])('an amount in %s: its other unit, a quick amount, what was paid, and what the card counts', (_, asset, unit, display, amount, texts) => {
  const entry = tokenEntry(asset, unit, display)
  expect([entry.inOtherUnit!(amount), entry.fromHint('10'), entry.paidLabel(amount), toMoney(money(entry.toTotal(amount)))]).toEqual(texts)
})

test('an amount of money is paid to the cent', () => {
  // An empty amount reads as zero and does not fail.
  const entry = moneyEntry('EUR')
  expect([entry.paidLabel('12.5'), entry.paidLabel(''), entry.fromHint('50')]).toEqual(['€12.50', '€0.00', '50'])
})

test('of a card only the end of its number is kept, and its name', () => {
  // This number's network isn't recognised, so 'visa' stands in. The thirteen digits in the id are
  // the time in milliseconds.
  const card = tokenizeDepositCard({ cardNumber: '6011 1111 1111 1117' })
  expect(card).toEqual({ id: expect.stringMatching(/^deposit-card-1117-\d{13}$/), lastFour: '1117', network: 'visa', totalDeposits: '0' })
  expect(detectCardNetwork('5555')).toBe(tokenizeDepositCard({ cardNumber: '5555 5555 5555 4444' }).network)
  const named = applyDepositCardCustomName(card, ' Holiday ')
  expect([card, named, applyDepositCardCustomName(named, '  ')].map(getDepositCardTitle)).toEqual(['•••• 1117', 'Holiday', '•••• 1117'])
})
