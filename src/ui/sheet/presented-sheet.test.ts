/*
 * Drives sheets through `send` alone, without a component and on a fake clock, and reads their
 * phases and the counts that all sheets share. Those counts outlast a test, so sheets are made
 * through `sheetOn`, which lists them, and are sent "leave" afterwards. Sheets wait for a slot
 * only behind others with the same parent name, while the turn for dismissal is one for all
 * parents.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import * as bar from '@/platform/navigation-bar'
import { createPresentedSheet } from './presented-sheet'
import { navBarHiddenCount, useSheetOpenStore, useSheetPresenterStore } from './sheet-counts'
import type { SheetEvent } from './sheet-phases'

/**
 * Slots are summed over all parents, so one left behind under any name shows.
 */
const counts = () => ({
  open: useSheetOpenStore.getState().count,
  slots: Object.values(useSheetPresenterStore.getState().busy).reduce((sum, count) => sum + count, 0),
  native: useSheetPresenterStore.getState().native,
  bar: navBarHiddenCount(),
})
const NOTHING = { open: 0, slots: 0, native: 0, bar: 0 }

const sheets: ReturnType<typeof createPresentedSheet>[] = []
const sheetOn = (parent: string) => {
  const sheet = createPresentedSheet(parent)
  sheets.push(sheet)
  return sheet
}
const phaseOf = ({ store }: ReturnType<typeof createPresentedSheet>) => store.getState().phase
const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms)

beforeEach(() => {
  vi.useFakeTimers()
})

// Leaving comes before the real clock returns, and `splice(0)` empties the list for the next test.
afterEach(() => {
  sheets.splice(0).forEach(({ send }) => send('leave'))
  vi.useRealTimers()
})

// The waiting sheet already counts as open and hides the bar, hence 2 and 2 beside a single slot.
// After 250 ms the closing run of 240 ms is over, yet the slot stays taken until "window gone".
test('of two sheets opened together one shows, and the other follows once the first window has gone', async () => {
  const [first, second] = [sheetOn('root'), sheetOn('root')]
  first.send('show')
  second.send('show')
  await pass(10)
  expect([phaseOf(first), phaseOf(second)]).toEqual(['up', 'awaiting slot'])
  expect(counts()).toEqual({ open: 2, slots: 1, native: 0, bar: 2 })

  first.send('hide')
  await pass(250)
  expect([phaseOf(first), phaseOf(second)]).toEqual(['closed', 'awaiting slot'])
  first.send('window gone')
  await pass(10)
  expect(phaseOf(second)).toBe('up')
})

test('a sheet on another sheet does not wait for it', async () => {
  const [outer, inner] = [sheetOn('root'), sheetOn('outer')]
  outer.send('show')
  await pass(10)
  inner.send('show')
  await pass(10)
  expect([phaseOf(outer), phaseOf(inner)]).toEqual(['up', 'up'])
})

// Which one goes first is left open, hence the sorting. No window reports its end here, so each
// turn lasts its full 1000 ms, and 2100 ms cover both.
test('two sheets closed together are taken down one after the other', async () => {
  const [outer, inner] = [sheetOn('root'), sheetOn('outer')]
  outer.send('show')
  inner.send('show')
  await pass(10)
  outer.send('hide')
  inner.send('hide')
  await pass(250)
  expect([phaseOf(outer), phaseOf(inner)].sort()).toEqual(['awaiting dismissal', 'closed'])
  await pass(2100)
  expect(counts()).toEqual(NOTHING)
})

// Counted from "hide", the sheet is closed at about 240 ms and its slot is overdue at about 1240.
// The checks fall on either side: 250 + 900 = 1150 still waits, and 110 more make 1260.
test('a window that never reports its end holds its slot for a second', async () => {
  const sheet = sheetOn('root')
  sheet.send('show')
  await pass(10)
  sheet.send('hide')
  await pass(250)
  sheet.send('show')
  await pass(900)
  expect(phaseOf(sheet)).toBe('awaiting slot')
  await pass(110)
  expect(phaseOf(sheet)).toBe('up')
})

// 1010 ms is just past the 1000 ms that a sheet waits for the bar.
test.each([
  ['refuses', () => Promise.reject(new Error('no'))],
  ['never answers', () => new Promise<void>(() => {})],
])('a navigation bar that %s blocks no sheet', async (_, answer) => {
  vi.spyOn(bar, 'hideNavigationBar').mockImplementation(answer)
  const sheet = sheetOn('root')
  sheet.send('show')
  await pass(1010)
  expect(phaseOf(sheet)).toBe('up')
})

test('the bar stays hidden when one sheet leaves while another arrives', async () => {
  const [first, second] = [sheetOn('root'), sheetOn('root')]
  first.send('show')
  await pass(10)
  const asked = vi.spyOn(bar, 'hideNavigationBar')
  first.send('leave')
  second.send('show')
  await pass(10)
  expect(asked).not.toHaveBeenCalledWith(false)
})

// In a path, a string is an event to send and a number is milliseconds to let pass. The other
// sheet stays up throughout, so the open and bar counts start at 1, and a unit given back twice
// would show as a drop below that.
test.each<[string, (SheetEvent | number)[]]>([
  ['while it waits for the bar', ['show']],
  ['open', ['show', 10]],
  ['closing', ['show', 10, 'hide']],
  ['turned round', ['show', 10, 'hide', 100, 'show']],
  ['while its window goes', ['show', 10, 'hide', 250]],
  ['behind its own slot', ['show', 10, 'hide', 250, 'show', 10]],
  ['open again', ['show', 10, 'hide', 250, 'window gone', 'show', 10]],
  ['closed without motion', ['show', 10, 'hide at once', 10]],
])('a sheet that leaves %s gives back each unit once', async (_, path) => {
  const other = sheetOn('root')
  other.send('show')
  await pass(10)
  const before = counts()
  const sheet = sheetOn('other')
  for (const step of path) {
    if (typeof step === 'number') await pass(step)
    else sheet.send(step)
  }
  sheet.send('leave')
  expect(counts()).toEqual(before)
  // Looks again once any overdue timer left running would have fired.
  await pass(3000)
  expect(counts()).toEqual(before)
})
