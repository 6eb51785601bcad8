type Due = { at: number; act: () => void }

/** The sandbox's time: it can be moved and frozen, and what is due happens in its order. */
export class Clock {
  due: Due[] = []
  private offset = 0
  private frozenAt: number | undefined
  private replayed: number | undefined
  private timer: NodeJS.Timeout | undefined

  constructor(private readonly run: (act: () => void) => void) {}

  now(): number {
    return this.replayed ?? this.frozenAt ?? Date.now() + this.offset
  }

  later(ms: number, act: () => void): void {
    this.due.push({ at: this.now() + ms, act })
    this.wake()
  }

  /** Does what has become due; each act sees the time at which it was due. */
  catchUp(): void {
    if (this.replayed !== undefined) return
    const end = this.now()
    for (;;) {
      const next = this.due.reduce<Due | undefined>((first, due) => (due.at <= end && !(first && first.at <= due.at) ? due : first), undefined)
      if (!next) break
      this.due.splice(this.due.indexOf(next), 1)
      this.replayed = next.at
      this.run(next.act)
      this.replayed = undefined
    }
    this.wake()
  }

  set({ offsetMs, frozen, advanceMs }: { offsetMs?: number; frozen?: boolean; advanceMs?: number }): void {
    if (offsetMs !== undefined) {
      this.offset = offsetMs
      if (this.frozenAt !== undefined) this.frozenAt = Date.now() + offsetMs
    }
    if (frozen === true) this.frozenAt ??= this.now()
    if (frozen === false && this.frozenAt !== undefined) {
      this.offset = this.frozenAt - Date.now()
      this.frozenAt = undefined
    }
    if (advanceMs) {
      if (this.frozenAt !== undefined) this.frozenAt += advanceMs
      else this.offset += advanceMs
    }
    this.catchUp()
  }

  state() {
    return { now: new Date(this.now()).toISOString(), offsetMs: this.now() - Date.now(), frozen: this.frozenAt !== undefined }
  }

  reset(): void {
    this.stop()
    this.due = []
    this.offset = 0
    this.frozenAt = undefined
  }

  stop(): void {
    clearTimeout(this.timer)
  }

  private wake(): void {
    clearTimeout(this.timer)
    if (this.frozenAt !== undefined || this.replayed !== undefined || !this.due.length) return
    const wait = Math.min(...this.due.map(({ at }) => at)) - this.now()
    this.timer = setTimeout(() => this.catchUp(), Math.min(Math.max(wait, 0), 2 ** 30))
    this.timer.unref()
  }
}
