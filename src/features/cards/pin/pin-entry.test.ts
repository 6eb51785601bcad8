/*
 * Feeds typed digits one by one through `nextPinEntry`, from an empty entry.
 */
import { expect, test } from 'vitest'
import { nextPinEntry, NO_PIN } from './pin-entry'

// In the last row 1243 is missed twice and dropped; 1234 then comes first and survives one miss.
test.each([
  ['1234', '1234', '', false],
  ['12341111', '1234', '', true],
  ['123411111', '1234', '1', false],
  ['123411111234', '1234', '1234', false],
  ['124312341234', undefined, '', true],
  ['12431234123412341111', '1234', '', true],
])('a slip can be mended in either entry: %s', (typed, first, digits, isMismatch) => {
  const entry = [...typed].reduce((now, digit) => nextPinEntry(now, Number(digit)), NO_PIN)
  expect([entry.first, entry.digits, entry.isMismatch]).toEqual([first, digits, isMismatch])
})
