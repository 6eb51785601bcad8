import { masked } from './masked'

export type System = 'api' | 'referral' | 'auth' | 'hosted' | 'open' | 'chain'

export type LoggedRequest = {
  id: number
  at: string
  system: System
  method: string
  /** Without the system's own base: "/users/me", "/email/send", "/getBalance". */
  path: string
  query: Record<string, string>
  headers: Record<string, string | undefined>
  body: unknown
  person?: string
  /** Absent while the call is under way. */
  status?: number
  answer?: unknown
  /** How the answer was withheld from the caller. The call itself was done if there is a status. */
  lost?: 'drop' | 'hang' | 'replaced'
  /** Until the answer, or until the caller gave up. */
  ms?: number
}

export class RequestLog {
  private entries: LoggedRequest[] = []

  private count = 0

  add(entry: Omit<LoggedRequest, 'id'>): LoggedRequest {
    const kept = { id: ++this.count, ...entry, query: masked(entry.query), headers: masked(entry.headers), body: masked(entry.body) } as LoggedRequest
    this.entries.push(kept)
    if (this.entries.length > 5000) this.entries.shift()
    return kept
  }

  /** A masked copy, so that later changes of the record do not show in the log. */
  shown = (answer: unknown): unknown => masked(answer)

  list({ since, path, person }: { since?: string; path?: string; person?: string } = {}): LoggedRequest[] {
    return this.entries.filter((entry) => (!since || entry.at >= since) && (!path || entry.path.startsWith(path)) && (!person || entry.person === person))
  }

  clear(): void {
    this.entries = []
  }
}
