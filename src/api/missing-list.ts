/** A single lost poll changes nothing on the screen. */
const STILL_COMPLETE_MS = 15000

type Reading = { data: unknown; error: unknown; isFetched: boolean; dataUpdatedAt: number; errorUpdatedAt: number }

/** Nothing of it is known, for it could not be read. That stays so while it is read again. */
export const isUnread = ({ data, isFetched }: Pick<Reading, 'data' | 'isFetched'>): boolean => data === undefined && isFetched

/** Whether a list could not be read, or not for so long that its newest entries may be missing. */
export function isListMissing(reading: Reading): boolean {
  if (reading.data === undefined) return isUnread(reading)
  // The times are asked for only now: whoever does is drawn again by every poll. After a clock that was set back, the failure seems the older one.
  return reading.error !== null && Math.abs(reading.errorUpdatedAt - reading.dataUpdatedAt) > STILL_COMPLETE_MS
}
