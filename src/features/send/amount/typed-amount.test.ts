// @vitest-environment jsdom
import { expect, test } from 'vitest'
import { supportedTokenToOption, type TokenOption } from '@/api'
import { translate } from '@/i18n'
import { getFiatDisplay } from '@/money/main-currency'
import { resolveDefaultAmountEntryMode } from '../session'
import { lineBelowAmount, type AmountToExplain } from './line-below-amount'
import { isSendAmountValid } from './valid-amount'

const held = (symbol: string, balance: string, usdPrice?: string): TokenOption => ({
  ...supportedTokenToOption({ symbol, name: symbol, decimals: symbol === 'SOL' ? 9 : 6 }),
  balance,
  usdPrice,
})
const dollars = held('USDC', '12.5', '1')
const sol = (balance: string) => held('SOL', balance, '150')
const pebble = held('PEBBLE', '40')

const KEEP = "The transaction won't go through: keep at least 0.00089088 SOL."
const TOO_LITTLE = "The transaction won't go through — balance below the 0.00089088 SOL minimum."

test.each<[what: string, amount: string, currency: TokenOption, isValid: boolean, line: string]>([
  ['nothing yet', '', dollars, false, '0 fees'],
  ['zero', '0.', dollars, false, '0 fees'],
  ['all there is', '12.5', dollars, true, '0 fees'],
  ['more than there is', '12.51', dollars, false, '0 fees'],
  ['a token, with its value', '1.5', sol('2'), true, '$225'],
  ['a token without a price', '5', pebble, true, '0 fees'],
  ['so little that nothing would leave', '0.00000099', sol('2'), false, '$0.00'],
  ['all the SOL', '2', sol('2'), true, '$300'],
  ['so much that the account could not live on', '1.9995', sol('2'), false, KEEP],
  ['part of what is too little already', '0.0001', sol('0.0005'), false, TOO_LITTLE],
  ['all of that', '0.0005', sol('0.0005'), true, '$0.07'],
])('%s', (_, amount, currency, isValid, line) => {
  const entryMode = resolveDefaultAmountEntryMode(currency)
  expect(isSendAmountValid(amount, currency, entryMode)).toBe(isValid)
  expect(lineBelowAmount({ amount, currency, entryMode, flow: 'contactCrypto' }, getFiatDisplay(), translate)).toBe(line)
})

test.each<[what: string, asked: Partial<AmountToExplain>, line: string | undefined]>([
  ['to a bank, before its price', { flow: 'bankAccount' }, undefined],
  ['to a bank, nothing typed yet', { flow: 'bankAccount', amount: '' }, undefined],
  ['to a bank', { flow: 'bankAccount', receiverGets: '€9.21' }, 'Receiver gets €9.21'],
  ['to the card', { flow: 'card' }, undefined],
  ['to the card, through an exchange without a price', { flow: 'card', quoteUnavailable: true }, 'Cannot estimate fees'],
  ['to the card, nothing typed yet', { flow: 'card', quoteUnavailable: true, amount: '' }, undefined],
])('%s', (_, asked, line) => {
  expect(lineBelowAmount({ amount: '10', currency: dollars, entryMode: 'fiat', flow: 'card', ...asked }, getFiatDisplay(), translate)).toBe(line)
})
