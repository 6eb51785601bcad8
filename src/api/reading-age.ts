import { focusManager } from '@tanstack/react-query'

export type Reading = { state: { dataUpdatedAt: number; errorUpdatedAt: number; fetchStatus: string } }

/** Since its last answer or failure. */
export const sinceRead = ({ state }: Reading): number => Date.now() - Math.max(state.dataUpdatedAt, state.errorUpdatedAt)

/** In the background the cache only counts its intervals, and reads nothing. */
const shortest = () => (focusManager.isFocused() ? 1 : 1000)

/** The rest of the interval, so that moving about does not start it anew. */
export const untilOld = (query: Reading, interval: number): number =>
  query.state.fetchStatus === 'idle' ? Math.max(shortest(), interval - Math.max(0, sinceRead(query))) : interval
