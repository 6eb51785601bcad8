export type Reading = { state: { dataUpdatedAt: number; errorUpdatedAt: number; fetchStatus: string } }

/** Since its last answer or failure. */
export const sinceRead = ({ state }: Reading): number => Date.now() - Math.max(state.dataUpdatedAt, state.errorUpdatedAt)

/** The rest of the interval, so that moving about does not start it anew. */
export const untilOld = (query: Reading, interval: number): number =>
  query.state.fetchStatus === 'idle' ? Math.max(1, interval - Math.max(0, sinceRead(query))) : interval
