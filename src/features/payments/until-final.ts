import { logLine } from '@/platform/log'
import { steadyNow } from '@/platform/steady-clock'
import type { Run } from './run'

const WINDOW_MS = 60_000

/**
 * Reads a status until it is final, or the time is up. A phone may sleep through all of it, even while an answer is
 * on its way, and the first read afterwards brings the end: so the last read begins when the time is up already.
 * A failed read only means "ask again".
 */
export async function untilFinal<T>(
  run: Run,
  read: () => Promise<T | undefined>,
  isFinal: (status: T) => boolean,
  everyMs = 1500,
): Promise<{ final?: T; wasRead: boolean }> {
  const start = steadyNow()
  let wasRead = false
  for (;;) {
    const isLast = steadyNow() - start >= WINDOW_MS
    const status = await run.step(read).catch((error) => logLine('[payment] status read failed', error))
    if (status) {
      wasRead = true
      if (isFinal(status)) return { final: status, wasRead }
    }
    if (isLast) return { wasRead }
    await new Promise((resolve) => setTimeout(resolve, everyMs))
  }
}
