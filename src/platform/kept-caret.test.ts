/*
 * Checks where the caret lands when a typed text comes back reformatted, for typing and for
 * deleting. Each row holds the typed text, the shown one, the action and the expected result.
 */
import { expect, test } from 'vitest'
import { keptCaret } from './kept-caret'

/** The caret is written as "|". */
test.each([
  ['a digit typed inside an amount', '1,25|34', '12,534', 'types', '12,5|34'],
  ['a digit that brings a mark', '12|', '12.', 'types', '12.|'],
  ['a digit typed before the decimals', '03|.50', '3.50', 'types', '3|.50'],
  ['a digit deleted inside an amount', '1,|34,567', '134,567', 'deletes', '1|34,567'],
  ['a mark deleted that comes back', '1|234', '1,234', 'deletes', '1|,234'],
  ['a digit that went with its mark', '12.05|1990', '12.01.990', 'deletes', '12.0|1.990'],
  ['a character that is refused', 'ab!|cd', 'abcd', 'types', 'ab|cd'],
  ['a capital that turns small', 'abX|cd', 'abxcd', 'types', 'abx|cd'],
  ['a text cut at its end', '1239|4567', '123 945 6', 'types', '123 9|45 6'],
  ['a text that vanishes', 'é|', '', 'types', '|'],
] as const)('the caret stays with %s', (_, typed, shown, does, expected) => {
  // "1,25|34" becomes "1,2534" with the caret at 4. "34" must stay behind it, so in "12,534" it
  // also lands at 4.
  const caret = keptCaret(typed.replace('|', ''), typed.indexOf('|'), shown, does === 'deletes')
  expect(`${shown.slice(0, caret)}|${shown.slice(caret)}`).toBe(expected)
})
