/** Milliseconds by a clock that nobody can set. It may stand still while a phone sleeps, so it never runs ahead. */
export const steadyNow = (): number => performance.now()
