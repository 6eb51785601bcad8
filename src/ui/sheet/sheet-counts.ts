import { create } from 'zustand'
import { hideNavigationBar } from '@/platform/navigation-bar'

const less = (count = 0) => Math.max(0, count - 1)

/** How many sheets are open, whether or not their window is up yet. */
export const useSheetOpenStore = create(() => ({ count: 0 }))

export const acquireSheetOpen = () => useSheetOpenStore.setState(({ count }) => ({ count: count + 1 }))
export function releaseSheetOpen(): void {
  useSheetOpenStore.setState(({ count }) => ({ count: less(count) }))
  noteUncovered()
}

/** How often something has gone that lay above pages or other sheets. */
export const useUncoveredStore = create(() => ({ times: 0 }))

export const noteUncovered = () => useUncoveredStore.setState(({ times }) => ({ times: times + 1 }))

type Presenters = {
  /** By parent: the sheets whose window stands on it. */
  busy: Record<string, number>
  /** The sheets whose window is being taken down. */
  native: number
}

export const useSheetPresenterStore = create<Presenters>(() => ({ busy: {}, native: 0 }))

export const acquireSheetPresenter = (id: string) => useSheetPresenterStore.setState(({ busy }) => ({ busy: { ...busy, [id]: (busy[id] ?? 0) + 1 } }))
export const releaseSheetPresenter = (id: string) => useSheetPresenterStore.setState(({ busy }) => ({ busy: { ...busy, [id]: less(busy[id]) } }))

export const acquireSheetNativeDismiss = () => useSheetPresenterStore.setState(({ native }) => ({ native: native + 1 }))
export const releaseSheetNativeDismiss = () => useSheetPresenterStore.setState(({ native }) => ({ native: less(native) }))

let barHidden = 0
let hiding = Promise.resolve()

export const navBarHiddenCount = () => barHidden

const askBar = (hidden: boolean) => hideNavigationBar(hidden).catch(() => {})

/** Settles once the bar has answered, even if it refused. */
export async function acquireNavBarHidden(): Promise<void> {
  barHidden += 1
  if (barHidden === 1) hiding = askBar(true)
  await hiding
}

/** Decided a moment later: a sheet that leaves while another arrives keeps the bar hidden. */
export function releaseNavBarHidden(): void {
  barHidden = less(barHidden)
  queueMicrotask(() => {
    if (barHidden === 0) void askBar(false)
  })
}
