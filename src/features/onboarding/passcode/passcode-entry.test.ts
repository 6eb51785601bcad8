/*
 * Checks the passcode entry as a pure state machine: a string of keys is folded through nextEntry
 * from an empty entry, and the resulting state is compared. The same helper prepares the entries
 * for which backAnswer is asked.
 */
import { expect, test } from 'vitest'
import { backAnswer, nextEntry, nothingTyped, type PasscodeEntry, type PasscodeScreenMode } from './passcode-entry'

/** "123456" types, "<" erases, "↺" begins anew. */
const after = (mode: PasscodeScreenMode, keys: string): PasscodeEntry =>
  [...keys].reduce((entry, key) => {
    if (key === '<') return nextEntry(entry, { does: 'erase' })
    return nextEntry(entry, key === '↺' ? { does: 'restart' } : { does: 'type', digit: Number(key) })
  }, nothingTyped(mode))

// Only the fields listed in a row are compared. In the third row 123457 is the first entry and
// 123456 fails against it twice, so everything is cleared, although the last two entries agree
// with each other. The sixth row ends in 9 and an erase, which change nothing once the
// confirmation is right.
test.each<[string, PasscodeScreenMode, string, Partial<PasscodeEntry>]>([
  ['six digits ask for a confirmation', 'create', '123456', { step: 'confirm', digits: '', first: '123456' }],
  ['another confirmation is refused, and the first entry stands', 'create', '123456111111', { step: 'confirm', digits: '', first: '123456', problem: 'mismatch' }],
  ['a second one begins anew', 'create', '123457123456123456', { step: 'create', digits: '', first: '', problem: 'mismatch' }],
  ['and has two tries again', 'create', '123457123456123456123456111111', { step: 'confirm', first: '123456' }],
  ['the next digit takes the red away', 'create', '1234561111111', { digits: '1', problem: null }],
  ['the right one stays, whatever is pressed', 'create', '1234561234569<', { step: 'confirm', digits: '123456', problem: null }],
  ['a digit can be taken back', 'create', '12<3', { step: 'create', digits: '13' }],
  ['an existing passcode is typed once', 'restore', '1234567', { step: 'restore', digits: '123456' }],
  ['beginning anew forgets the first entry', 'create', '1234561↺', { step: 'create', digits: '', first: '' }],
])('%s', (_, mode, keys, entry) => expect(after(mode, keys)).toMatchObject(entry))

// The fourth column is how long a save has been running, or null for none. These rows fix the
// answers at 10,000 and 61,000 ms, not the exact limit between them.
test.each([
  ['the first entry can be left', 'create', '123', null, 'leave'],
  ['the confirmation goes back to the first entry', 'create', '1234561', null, 'undo'],
  ['ten seconds of saving keep the page', 'create', '123456123456', 10000, 'refuse'],
  ['sixty-one do not', 'create', '123456123456', 61000, 'leave'],
  ['an existing passcode can be left', 'restore', '123', null, 'leave'],
] as const)('%s', (_, mode, keys, savingForMs, answer) => expect(backAnswer(after(mode, keys), savingForMs)).toBe(answer))
