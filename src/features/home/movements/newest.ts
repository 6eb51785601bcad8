import { newestFirst } from '@/features/movements'

const SHOWN = 3

/** At equal times, in the order in which they come. */
export const newest = <Movement extends { at: string }>(movements: readonly Movement[]): Movement[] => [...movements].sort(newestFirst).slice(0, SHOWN)
