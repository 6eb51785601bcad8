/**
 * Keeps a time that can be moved, and runs acts when it reaches them. later() queues an act and
 * arms one real timer for the earliest; when that fires, or when set() changes the time, catchUp()
 * runs what is due. While an act runs, now() gives the time at which it was due, so what it queues
 * counts from there. Freezing stops the timer but keeps the queue.
 */
type Due = { at: number; act: () => void }

/** The sandbox's time: it can be moved and frozen, and what is due happens in its order. */
export class Clock {
  records = { due: [] as Due[], offset: 0, frozenAt: undefined as number | undefined }
  private replayed: number | undefined
  private timer: NodeJS.Timeout | undefined

  constructor(private readonly run: (act: () => void) => void) {}

  now(): number {
    return this.replayed ?? this.records.frozenAt ?? Date.now() + this.records.offset
  }

  later(ms: number, act: () => void): void {
    this.records.due.push({ at: this.now() + ms, act })
    this.wake()
  }

  /** Does what has become due; each act sees the time at which it was due. */
  catchUp(): void {
    if (this.replayed !== undefined) return
    const end = this.now()
    // The queue is searched anew each round because acts may add to it: with the end at 200, an
    // act due at 100 that queues another 50 ms later has it run at 150 in this pass. Of equal
    // times, the one queued first goes first.
    for (;;) {
      const { due: waiting } = this.records
      const next = waiting.reduce<Due | undefined>((first, due) => (due.at <= end && !(first && first.at <= due.at) ? due : first), undefined)
      if (!next) break
      waiting.splice(waiting.indexOf(next), 1)
      this.replayed = next.at
      this.run(next.act)
      this.replayed = undefined
    }
    this.wake()
  }

  set({ offsetMs, frozen, advanceMs }: { offsetMs?: number; frozen?: boolean; advanceMs?: number }): void {
    const { records } = this
    if (offsetMs !== undefined) {
      records.offset = offsetMs
      if (records.frozenAt !== undefined) records.frozenAt = Date.now() + offsetMs
    }
    if (frozen === true) records.frozenAt ??= this.now()
    if (frozen === false && records.frozenAt !== undefined) {
      // Time goes on from where it stood: frozen at 5000 while the real clock says 8000, the
      // offset becomes -3000.
      records.offset = records.frozenAt - Date.now()
      records.frozenAt = undefined
    }
    if (advanceMs) {
      if (records.frozenAt !== undefined) records.frozenAt += advanceMs
      else records.offset += advanceMs
    }
    this.catchUp()
  }

  state() {
    return { now: new Date(this.now()).toISOString(), offsetMs: this.now() - Date.now(), frozen: this.records.frozenAt !== undefined }
  }

  reset(): void {
    this.stop()
    this.records = { due: [], offset: 0, frozenAt: undefined }
  }

  stop(): void {
    clearTimeout(this.timer)
  }

  private wake(): void {
    clearTimeout(this.timer)
    const { due, frozenAt } = this.records
    if (frozenAt !== undefined || this.replayed !== undefined || !due.length) return
    const wait = Math.min(...due.map(({ at }) => at)) - this.now()
    // setTimeout cannot hold more than 2^31 - 1 ms, so a long wait is cut to about 12 days;
    // catchUp() then finds nothing due and arms the timer again.
    this.timer = setTimeout(() => this.catchUp(), Math.min(Math.max(wait, 0), 2 ** 30))
    this.timer.unref()
  }
}
