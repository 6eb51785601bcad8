/** Milliseconds by a clock that nobody can set. It may stand still while a phone sleeps, so it never runs ahead. */
export const steadyNow = (): number => performance.now()

/**
 * Tells how many milliseconds ago it was started. While a phone sleeps only the clock that people can set goes on, so the
 * longer time counts. Where that clock has been set back, it was long ago.
 */
export function stopwatch(): () => number {
  const [date, steady] = [Date.now(), steadyNow()]
  return () => {
    const passed = Date.now() - date
    return passed < 0 ? Infinity : Math.max(passed, steadyNow() - steady)
  }
}
