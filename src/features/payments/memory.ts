import { steadyNow } from '@/platform/steady-clock'
import type { Run } from './run'

const FOUND_FOR_MS = 300_000
const SEEN_WITHIN_MS = 90_000

/** Whether what was sent then, by the phone's clock, is still meant by whoever asks for the same. Later, even after a long sleep, it is another wish. */
export const isFoundAfter = (time: number): boolean => Date.now() - time < FOUND_FOR_MS

/** Whether people have heard its end. Whoever has left before may send the same again, and must not pay again. */
export const isSeenBy = ({ startedAt, isWatched }: Pick<Run, 'startedAt' | 'isWatched'>): boolean =>
  isWatched ? isWatched() : steadyNow() - startedAt < SEEN_WITHIN_MS
