import { logLine } from '@/platform/log'
import { steadyNow } from '@/platform/steady-clock'
import type { Run } from './run'

const WINDOW_MS = 60_000

/**
 * Reads a status until it is final, or the time is up. A phone may sleep through all of it, and the first read
 * afterwards brings the end: so the clock is looked at last. A failed read only means "ask again".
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
    const status = await run.step(read).catch((error) => logLine('[payment] status read failed', error))
    if (status) {
      wasRead = true
      if (isFinal(status)) return { final: status, wasRead }
    }
    if (steadyNow() - start >= WINDOW_MS) return { wasRead }
    await new Promise((resolve) => setTimeout(resolve, everyMs))
  }
}
