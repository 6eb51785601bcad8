/*
 * Checks each item's height against lengths written out by hand, then the end of the list against
 * their sum.
 */
import { expect, test } from 'vitest'
import { rowLength, rowOffset } from './row-offsets'

const title = { titleHeight: 100, rowHeight: 56 }

// Edge rows are 56 + 4 = 60, and a lone row is 56 + 4 + 4 = 64.
test.each([
  ['a pinned row and three rows', { ...title, hasPinned: true, pinnedHeight: 72, rowCount: 3 }, [72, 60, 56, 60]],
  ['three rows alone', { ...title, hasPinned: false, pinnedHeight: 0, rowCount: 3 }, [60, 56, 60]],
  ['a single row has both paddings', { ...title, hasPinned: true, pinnedHeight: 72, rowCount: 1 }, [72, 64]],
])('%s', (_, measures, lengths) => {
  expect(lengths.map((_, index) => rowLength(index, measures))).toEqual(lengths)
  // The index after the last item gives the list's end.
  expect(rowOffset(lengths.length, measures)).toBe(100 + lengths.reduce((sum, length) => sum + length, 0))
})
