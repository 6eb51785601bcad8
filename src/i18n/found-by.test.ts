/*
 * Runs the matcher on pairs that differ only in case, accents, final sigma or length, then on a
 * near miss.
 */
import { expect, test } from 'vitest'
import { foundBy } from './found-by'

test.each([
  ['γιωργος', 'Γιώργος'],
  ['ΚΩΣ', 'Κώστας'],
  ['Ελένη', 'ΕΛΕΝΗ'],
  ['curacao', 'Curaçao'],
  ['  ', 'Anything'],
])('"%s" finds %s', (search, text) => expect(foundBy(search)(undefined, text)).toBe(true))

// Without accents these are "νικη" and "νικοσ", which part at the fifth letter at the latest.
test('other letters are other words', () => expect(foundBy('νικη')('Νίκος')).toBe(false))
