import { DATA_POLL_INTERVAL_MS } from './query-client'

let useIsFocused: () => boolean = () => true

/** Navigation knows which screen is in front. Connect it before the first screen is drawn. */
export function connectScreenFocus(hook: () => boolean): void {
  useIsFocused = hook
}

type Reading = { state: { dataUpdatedAt: number; errorUpdatedAt: number; fetchStatus: string } }

const sinceRead = ({ state }: Reading) => Date.now() - Math.max(state.dataUpdatedAt, state.errorUpdatedAt)

/** The rest of the interval, so that moving about does not start it anew. */
const untilOld = (query: Reading, interval: number) =>
  query.state.fetchStatus === 'idle' ? Math.max(1, interval - Math.max(0, sinceRead(query))) : interval

/** A prompt of the system takes the app from the front for a moment, which makes nothing old. */
export const whenOld = (query: Reading, interval = DATA_POLL_INTERVAL_MS): 'always' | false => sinceRead(query) >= interval && 'always'

/** For what changes by itself: screens stay mounted beneath others, and only the one in front polls. */
export function useFocusedPolling(interval = DATA_POLL_INTERVAL_MS) {
  const isInFront = useIsFocused()
  return {
    refetchOnWindowFocus: (query: Reading) => whenOld(query, interval),
    refetchInterval: isInFront ? (query: Reading) => untilOld(query, interval) : (false as const),
  }
}
