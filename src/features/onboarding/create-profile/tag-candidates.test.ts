/*
 * Checks which tags are suggested for a typed tag and two names. Joining them with spaces lets one
 * string cover both content and order.
 */
import { expect, test } from 'vitest'
import { buildTagCandidates } from './tag-candidates'

// Among the cases that yield nothing are a tag that is too short, one already at full length, and
// a name in Greek letters.
test.each([
  ['', 'John', 'Doe', 'john johnd jdoe john_d j_doe john_doe'],
  ['john', 'John', 'Doe', 'johnd johndoe john_doe johnjd john1'],
  ['john', '', '', 'john1 john2 john3'],
  ['', 'Jo', 'Li', 'jol jli jo_l j_li jo_li'],
  ['', 'Alexandrina', 'Montgomery-Smith', 'alexandrina alexandrinam amontgomerysmit alexandrina_m a_montgomerysmi alexandrina_mon'],
  ['', 'Al', '', 'al1 al2'],
  ['', 'Μαρία', '', ''],
  ['jo', 'John', 'Doe', ''],
  ['abcdefghijklmn', 'John', 'Doe', 'abcdefghijklmnd abcdefghijklmnj abcdefghijklmn1'],
  ['abcdefghijklmn_', 'John', 'Doe', ''],
  ['', '', '', ''],
])('tag %j of %j %j: %s', (tag, first, last, candidates) => {
  expect(buildTagCandidates(tag, first, last).join(' ')).toBe(candidates)
})
