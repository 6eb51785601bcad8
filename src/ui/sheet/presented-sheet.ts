import { createStore } from 'zustand'
import {
  acquireNavBarHidden,
  acquireSheetNativeDismiss,
  acquireSheetOpen,
  acquireSheetPresenter,
  releaseNavBarHidden,
  releaseSheetNativeDismiss,
  releaseSheetOpen,
  releaseSheetPresenter,
  useSheetPresenterStore,
} from './sheet-counts'
import { CLOSED, hasWindow, isShown, nextSheet, type Sheet, type SheetEvent } from './sheet-phases'

export const SHEET_CLOSE_DURATION_MS = 240
const BAR_PATIENCE_MS = 1000
const PRESENTER_RELEASE_DELAY_MS = 1000
const NATIVE_DISMISS_RELEASE_MS = 1000

type Send = (event: SheetEvent) => void
type Stop = () => void
/** Something that lasts exactly as long as its condition holds; stopping it gives back what it borrowed. */
type Duty = { while: (sheet: Sheet) => boolean; start: (send: Send, parent: string) => Stop }

const after = (ms: number, event: SheetEvent) => (send: Send) => {
  const timer = setTimeout(() => send(event), ms)
  return () => clearTimeout(timer)
}

/** Of several sheets that see a free place at once, the first timer takes it; the others read the count again and wait on. */
function whenFree(send: Send, count: () => number, event: SheetEvent): Stop {
  let timer: ReturnType<typeof setTimeout> | undefined
  const look = () => {
    clearTimeout(timer)
    if (count() === 0) timer = setTimeout(() => count() === 0 && send(event), 0)
  }
  const unsubscribe = useSheetPresenterStore.subscribe(look)
  look()
  return () => {
    unsubscribe()
    clearTimeout(timer)
  }
}

const DUTIES: Duty[] = [
  {
    while: isShown,
    start: () => {
      acquireSheetOpen()
      return releaseSheetOpen
    },
  },
  {
    while: ({ phase }) => phase !== 'closed',
    start: (send) => {
      let holds = true
      void acquireNavBarHidden().then(() => holds && send('bar settled'))
      const stopWaiting = after(BAR_PATIENCE_MS, 'bar settled')(send)
      return () => {
        holds = false
        stopWaiting()
        releaseNavBarHidden()
      }
    },
  },
  {
    while: ({ holdsSlot }) => holdsSlot,
    start: (_, parent) => {
      acquireSheetPresenter(parent)
      return () => releaseSheetPresenter(parent)
    },
  },
  {
    while: ({ holdsDismissal }) => holdsDismissal,
    start: () => {
      acquireSheetNativeDismiss()
      return releaseSheetNativeDismiss
    },
  },
  {
    while: ({ phase }) => phase === 'awaiting slot',
    start: (send, parent) => whenFree(send, () => useSheetPresenterStore.getState().busy[parent] ?? 0, 'slot taken'),
  },
  {
    while: ({ phase }) => phase === 'awaiting dismissal',
    start: (send) => whenFree(send, () => useSheetPresenterStore.getState().native, 'dismissal taken'),
  },
  { while: ({ phase }) => phase === 'closing', start: after(SHEET_CLOSE_DURATION_MS, 'closing ran') },
  { while: (sheet) => sheet.holdsSlot && !hasWindow(sheet), start: after(PRESENTER_RELEASE_DELAY_MS, 'slot overdue') },
  { while: ({ holdsDismissal }) => holdsDismissal, start: after(NATIVE_DISMISS_RELEASE_MS, 'dismissal overdue') },
]

/** One sheet among all: it waits for its turn, takes what it needs, and gives each thing back once. Sending "leave" ends it in any phase. */
export function createPresentedSheet(parent: string) {
  const store = createStore<Sheet>(() => CLOSED)
  const running = new Map<Duty, Stop>()

  const send: Send = (event) => {
    const sheet = nextSheet(store.getState(), event)
    store.setState(sheet, true)
    for (const duty of DUTIES) {
      const stop = running.get(duty)
      if (duty.while(sheet)) {
        if (!stop) running.set(duty, duty.start(send, parent))
      } else if (stop) {
        running.delete(duty)
        stop()
      }
    }
  }

  return { store, send }
}
