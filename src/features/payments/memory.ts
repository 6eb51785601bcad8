import { steadyNow } from '@/platform/steady-clock'
import type { Run } from './run'

const FOUND_FOR_MS = 300_000
const SEEN_WITHIN_MS = 90_000

/** Whether what was sent then, by the phone's clock, is still meant by whoever asks for the same. Later, even after a long sleep, it is another wish. */
export const isFoundAfter = (time: number): boolean => Date.now() - time < FOUND_FOR_MS

/** After a longer run people may have left the screen, and send the same again. */
export const isSeenBy = ({ startedAt }: Pick<Run, 'startedAt'>): boolean => steadyNow() - startedAt < SEEN_WITHIN_MS
