/*
 * Flattens the English and Greek tables to dotted keys and compares them: same keys in the same
 * order, same placeholders, tags and outer spaces, and no mixed alphabets.
 */
import { expect, test } from 'vitest'
import * as greek from './el'
import * as english from './en'
import { textsByKey } from './texts-by-key'

const en = new Map(textsByKey(english))
const el = new Map(textsByKey(greek))
/**
 * Keys missing from Greek are left out here, as the next test reports them.
 */
const inBoth = [...en].flatMap(([key, text]) => (el.has(key) ? [{ key, text, translated: el.get(key) ?? '' }] : []))

test('Greek has the keys of English, in the same order', () => {
  // No screen shows this one, and its English serves both.
  const translated = [...en.keys()].filter((key) => key !== 'deposit.sections.otherWays')
  expect([...el.keys()]).toEqual(translated)
})

// Marks are sorted because a translation may put its placeholders in another order.
test.each([
  ['placeholders and tags', (text: string) => text.match(/\{\{.*?\}\}|<.*?>/g)?.sort() ?? []],
  ['spaces at the ends', (text: string) => [/^ */.exec(text)?.[0], / *$/.exec(text)?.[0]]],
])('both languages have the same %s', (_, marks) => {
  // The label of a figure, where a space at the end shows nothing.
  const compared = inBoth.filter(({ key }) => key !== 'referral.partner.earnedThisMonth')
  expect(compared.map(({ key, translated }) => [key, marks(translated)])).toEqual(compared.map(({ key, text }) => [key, marks(text)]))
})

// A Latin "o" inside a Greek word looks right but breaks search. `\p{M}` keeps separate accents
// within their word.
test('no Greek word borrows a Latin letter that looks like its own', () => {
  const mixed = [...el].flatMap(([key, text]) =>
    (text.match(/[\p{L}\p{M}]+/gu) ?? []).filter((word) => /[a-z]/i.test(word) && /\p{Script=Greek}/u.test(word)).map((word) => [key, word]),
  )
  expect(mixed).toEqual([])
})
