/*
 * Checks which card drafts may go on and how date and CVV are formatted, with the clock set to
 * fixed moments because the answer depends on today. The table runs each draft through both
 * canContinueCardEntry and cardEntryResolver, so the two cannot drift apart unnoticed.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { canContinueCardEntry, cardEntryResolver, cvvDigitsOnly, formatCardExpiryInput } from './draft'

/**
 * Good through February 2028, the month around which the tests set the clock.
 */
const card = { cardNumber: '4242 4242 4242 4242', expiryDate: '02/28', cvv: '123' }

// setSystemTime holds until this puts the real clock back. Otherwise the fixed date would leak
// into the next test.
afterEach(() => vi.useRealTimers())

test.each([
  ['a card in its last month', {}, true],
  ['one that ended last month', { expiryDate: '01/28' }, false],
  ['one for a long time', { expiryDate: '12/99' }, true],
  ['a month before January', { expiryDate: '00/29' }, false],
  ['a month after December', { expiryDate: '13/29' }, false],
  ['half a date', { expiryDate: '12/2' }, false],
  ['a wrong digit', { cardNumber: '4242 4242 4242 4241' }, false],
  ['a correct number of 15 digits', { cardNumber: '3782 822463 10005' }, false],
  ['a CVV of four digits', { cvv: '1234' }, true],
  ['one of two', { cvv: '12' }, false],
])('%s', (_, changes, isGood) => {
  // The last moment of the leap month, where the person is.
  vi.setSystemTime(new Date(2028, 1, 29, 23, 59, 59, 999))
  const draft = { ...card, ...changes }
  expect(canContinueCardEntry(draft)).toBe(isGood)
  const { values, errors } = cardEntryResolver(draft)
  // A bad row changes exactly one field, so the names of its changes are also the names of the
  // expected errors.
  expect([values, Object.keys(errors)]).toEqual(isGood ? [draft, []] : [{}, Object.keys(changes)])
})

test('a card is over with its month', () => {
  vi.setSystemTime(new Date(2028, 2, 1))
  expect(canContinueCardEntry(card)).toBe(false)
  // "02/28" has digits but is over, hence "validate". The empty CVV has no digit, hence
  // "required".
  expect(cardEntryResolver({ ...card, cvv: '' }).errors).toEqual({ expiryDate: { type: 'validate' }, cvv: { type: 'required' } })
})

test('only digits stay, with a slash from the third on', () => {
  // "12/" comes back as "12", so the slash goes together with the third digit and a person can
  // delete past it.
  expect(['1', '12', '12/', '122', '12/25', '1225 9'].map(formatCardExpiryInput)).toEqual(['1', '12', '12', '12/2', '12/25', '12/25'])
  expect(cvvDigitsOnly('12a345')).toBe('1234')
})
