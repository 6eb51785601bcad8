import { DATA_POLL_INTERVAL_MS, untilKnown, type Outcome } from './query-client'
import { sinceRead, untilOld, type Reading } from './reading-age'

let useIsFocused: () => boolean = () => true

/** Navigation knows which screen is in front. Connect it before the first screen is drawn. */
export function connectScreenFocus(hook: () => boolean): void {
  useIsFocused = hook
}

/** A prompt of the system takes the app from the front for a moment, which makes nothing old. */
export const whenOld = (query: Reading, interval = DATA_POLL_INTERVAL_MS): 'always' | false => sinceRead(query) >= interval && 'always'

/** For what changes by itself: screens stay mounted beneath others, and only the one in front polls. What could not be read is read again within ten seconds. */
export function useFocusedPolling(interval = DATA_POLL_INTERVAL_MS) {
  const isInFront = useIsFocused()
  return {
    refetchOnWindowFocus: (query: Reading) => whenOld(query, interval),
    refetchInterval: isInFront ? (query: Outcome) => untilKnown(query) || untilOld(query, interval) : (false as const),
  }
}
