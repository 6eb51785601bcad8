import { DATA_POLL_INTERVAL_MS } from './query-client'

let useIsFocused: () => boolean = () => true

/** Navigation knows which screen is in front. Connect it before the first screen is drawn. */
export function connectScreenFocus(hook: () => boolean): void {
  useIsFocused = hook
}

/** For what changes by itself: screens stay mounted beneath others, and only the one in front polls. */
export function useFocusedPolling() {
  const isInFront = useIsFocused()
  return { refetchOnWindowFocus: 'always', refetchInterval: isInFront && DATA_POLL_INTERVAL_MS } as const
}
