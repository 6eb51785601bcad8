/*
 * Checks the sheet's state machine without rendering anything. Each row folds a list of events
 * over `nextSheet`, starting from `CLOSED`, then compares the phase reached and the units still
 * held. Order matters within a row, since an event with no move from the current phase leaves that
 * phase as it is.
 */
import { expect, test } from 'vitest'
import { CLOSED, nextSheet, type SheetEvent, type SheetPhase } from './sheet-phases'

const after = (...events: SheetEvent[]) => events.reduce(nextSheet, CLOSED)

/**
 * The shortest ways to an open window and back to a closed phase. After `down` the slot and the
 * dismissal are still held, because only later events free them.
 */
const up: SheetEvent[] = ['show', 'bar settled', 'slot taken']
const down: SheetEvent[] = ['hide', 'closing ran', 'dismissal taken']

test.each<[string, SheetEvent[], SheetPhase, string]>([
  ['a sheet waits for the bar, then for its slot', ['show', 'bar settled'], 'awaiting slot', ''],
  ['a sheet with its slot is up', up, 'up', 'slot'],
  ['a sheet closed while it waits never gets a window', ['show', 'bar settled', 'hide', 'slot taken'], 'closed', ''],
  ['a closing sheet turns round in mid-air', [...up, 'hide', 'show'], 'up', 'slot'],
  ['so does one that waits to be taken down', [...up, 'hide', 'closing ran', 'show'], 'up', 'slot'],
  ['a closed sheet holds both units until its window has gone', [...up, ...down], 'closed', 'slot dismissal'],
  ['the end of the window frees both', [...up, ...down, 'window gone'], 'closed', ''],
  ['a window that never reports loses each by its own timer', [...up, ...down, 'dismissal overdue', 'slot overdue'], 'closed', ''],
  ['a sheet reopened after its window waits behind its own slot', [...up, ...down, 'show', 'bar settled'], 'awaiting slot', 'slot dismissal'],
  ['a late report frees nothing of the next window', [...up, ...down, 'dismissal overdue', 'slot overdue', ...up, 'window gone'], 'up', 'slot'],
  ['a sheet without motion is closed at once', [...up, 'hide at once'], 'closed', 'slot dismissal'],
  ['leaving gives everything back', [...up, ...down, 'show', 'leave'], 'closed', ''],
])('%s', (_, events, phase, held) => {
  const sheet = after(...events)
  // Both flags become one string, so a row can write "slot dismissal" for both, one word for one,
  // or an empty string for neither.
  expect([sheet.phase, [sheet.holdsSlot && 'slot', sheet.holdsDismissal && 'dismissal'].filter(Boolean).join(' ')]).toEqual([phase, held])
})
