import type { Run } from './run'

const FOUND_FOR_MS = 300_000
const SEEN_WITHIN_MS = 90_000

/** Whether what was sent then is still meant by whoever asks for the same. Later, it is another wish. */
export const isFoundAfter = (time: number): boolean => Date.now() - time < FOUND_FOR_MS

/** After a longer run people may have left the screen, and send the same again. */
export const isSeenBy = ({ startedAt }: Run): boolean => Date.now() - startedAt < SEEN_WITHIN_MS
