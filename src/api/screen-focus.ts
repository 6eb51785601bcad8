import { DATA_POLL_INTERVAL_MS } from './query-client'

let useIsFocused: () => boolean = () => true

/** Navigation knows which screen is in front. Connect it before the first screen is drawn. */
export function connectScreenFocus(hook: () => boolean): void {
  useIsFocused = hook
}

type Reading = { state: { dataUpdatedAt: number; errorUpdatedAt: number; fetchStatus: string } }

const sinceRead = ({ state }: Reading) => Date.now() - Math.max(state.dataUpdatedAt, state.errorUpdatedAt)

/** The rest of the ten seconds, so that moving about does not start them anew. */
const untilOld = (query: Reading) =>
  query.state.fetchStatus === 'idle' ? Math.max(1, DATA_POLL_INTERVAL_MS - Math.max(0, sinceRead(query))) : DATA_POLL_INTERVAL_MS

/** A prompt of the system takes the app from the front for a moment, which makes nothing old. */
export const whenOld = (query: Reading): 'always' | false => sinceRead(query) >= DATA_POLL_INTERVAL_MS && 'always'

/** For what changes by itself: screens stay mounted beneath others, and only the one in front polls. */
export function useFocusedPolling() {
  const isInFront = useIsFocused()
  return { refetchOnWindowFocus: whenOld, refetchInterval: isInFront ? untilOld : (false as const) }
}
