/** Where a sheet stands. It has a window while it is up, closing or awaiting its turn to be taken down. */
export type SheetPhase = 'closed' | 'awaiting bar' | 'awaiting slot' | 'up' | 'closing' | 'awaiting dismissal'

export type SheetEvent =
  'show' | 'hide' | 'hide at once' | 'bar settled' | 'slot taken' | 'closing ran' | 'dismissal taken' | 'window gone' | 'slot overdue' | 'dismissal overdue' | 'leave'

export type Sheet = {
  phase: SheetPhase
  /** Its parent's slot. Held until the window has really gone, so a sheet can wait behind its own former window. */
  holdsSlot: boolean
  /** The app's one turn to take a window down. */
  holdsDismissal: boolean
}

export const CLOSED: Sheet = { phase: 'closed', holdsSlot: false, holdsDismissal: false }

const MOVES: Record<SheetPhase, Partial<Record<SheetEvent, SheetPhase>>> = {
  closed: { show: 'awaiting bar' },
  'awaiting bar': { 'bar settled': 'awaiting slot', hide: 'closed', 'hide at once': 'closed' },
  'awaiting slot': { 'slot taken': 'up', hide: 'closed', 'hide at once': 'closed' },
  up: { hide: 'closing', 'hide at once': 'closed' },
  closing: { 'closing ran': 'awaiting dismissal', show: 'up' },
  'awaiting dismissal': { 'dismissal taken': 'closed', show: 'up' },
}

export const isShown = ({ phase }: Sheet) => phase === 'awaiting bar' || phase === 'awaiting slot' || phase === 'up'

export const hasWindow = ({ phase }: Sheet) => phase === 'up' || phase === 'closing' || phase === 'awaiting dismissal'

export function nextSheet(now: Sheet, event: SheetEvent): Sheet {
  if (event === 'leave') return CLOSED
  const phase = MOVES[now.phase][event]
  if (phase) {
    const closesWindow = hasWindow(now) && phase === 'closed'
    return { phase, holdsSlot: now.holdsSlot || event === 'slot taken', holdsDismissal: now.holdsDismissal || closesWindow }
  }
  // A late word about a former window must not free the slot of the one that is up.
  if (event === 'window gone' && !hasWindow(now)) return { ...now, holdsSlot: false, holdsDismissal: false }
  if (event === 'slot overdue') return { ...now, holdsSlot: false }
  if (event === 'dismissal overdue') return { ...now, holdsDismissal: false }
  return now
}
