/*
 * Puts the timer functions into the engine on top of the host's timers. Work runs through `enter`;
 * a single timer has the host's own id, while an interval needs a lasting one, as each round is a
 * new timer at the host.
 */
import { enter } from './faults'
import { offerGlobal } from './global-names'
import { host } from './host'

type Work = (...args: unknown[]) => void

export const later = (ms: number, work: () => void) => host.later(() => enter(work), ms)
/**
 * A missing time, NaN and a negative number all become 0.
 */
const pause = (ms: unknown) => Math.max(0, Number(ms) || 0)

/** Ids below 0, each with the timer of its next round. */
const repeated = new Map<number, number>()
let lastRepeated = 0

function forget(id: unknown): void {
  if (typeof id !== 'number') return
  host.forget(repeated.get(id) ?? id)
  repeated.delete(id)
}

const FRAME_MS = 16

export function installTimers(): void {
  Object.assign(globalThis, {
    setTimeout: (work: Work, ms?: number, ...args: unknown[]) => later(pause(ms), () => work(...args)),
    setInterval: (work: Work, ms?: number, ...args: unknown[]) => {
      const id = --lastRepeated
      const again = () =>
        repeated.set(
          id,
          later(Math.max(1, pause(ms)), () => {
            // The next round is set before the work runs, so that the work can end its own
            // interval.
            again()
            work(...args)
          }),
        )
      again()
      return id
    },
    clearTimeout: forget,
    clearInterval: forget,
    requestAnimationFrame: (work: (at: number) => void) => later(FRAME_MS, () => work(host.now())),
    cancelAnimationFrame: forget,
  })
  offerGlobal('nativePerformanceNow', () => host.now())
}
