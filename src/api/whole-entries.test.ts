/*
 * Checks how lists from the backend are tested for missing fields: `wholeEntries` drops an
 * incomplete entry, `filledEntries` keeps it and fills the gap. Both share one check, which throws
 * on anything but a list and reports missing fields through the mocked crash reports.
 */
import { beforeEach, expect, test, vi } from 'vitest'

const reportMessage = vi.fn()
vi.mock('@/platform/crash-reports', () => ({ reportMessage }))
/**
 * Imported only here, so that `reportMessage` exists by the time the mock's factory needs it.
 */
const { filledEntries, wholeEntries } = await import('./whole-entries')

type Note = { id: string; text: string; size: number }
const whole: Note = { id: 'a', text: 'Rent', size: 0 }
const broken = { id: 'b', size: 4 } as Note

// Clears the calls only. What has been told stays in the module for the whole run, so the test
// that counts reports uses a list name of its own.
beforeEach(() => reportMessage.mockClear())

test('an entry without what the app needs goes, and takes no other with it', () => {
  expect(wholeEntries('notes', [broken, whole], 'text')).toEqual([whole])
  // Only `undefined` is missing: an empty text passes, and so does the size 0.
  expect(wholeEntries('notes', [{ ...whole, text: '' }], 'text', 'size')).toHaveLength(1)
})

test('where every entry counts, an empty text takes the place of a missing one', () => {
  expect(filledEntries('sums', [broken, whole], 'id', 'text')).toEqual([{ id: 'b', text: '', size: 4 }, whole])
})

test('crash reports hear of a missing field once, and of no value', () => {
  // Runs once per letter, five times in all, and still yields one report. Afterwards "size" is
  // already known, so the next call reports "id" alone.
  for (const _ of 'twice') wholeEntries('letters', [broken, { text: 'secret' } as Note, whole], 'text', 'size')
  wholeEntries('letters', [{ text: 'secret' } as Note], 'size', 'id')
  expect(reportMessage.mock.calls.map(([message]) => message)).toEqual(['Incomplete entries among the letters: text, size', 'Incomplete entries among the letters: id'])
  expect(JSON.stringify(reportMessage.mock.calls)).not.toContain('secret')
})

test.each([[null], [undefined], [{}], ['']])('%j is no list, and never reads as an empty one', (answer) => {
  expect(() => wholeEntries('notes', answer as never)).toThrow('no list of notes')
})
