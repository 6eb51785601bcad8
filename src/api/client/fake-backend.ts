import { withinSession } from '../session-counter'
import type { ApiRequestInit } from './http'
import { withoutNulls } from './without-nulls'

/**
 * Stands in for the client in tests:
 *
 *     vi.mock('./http', async () => (await import('./fake-backend')).http)
 *
 * An answer is a value, an error, or a function that gives either; without one a call gets null.
 */
export const backend = {
  answers: {} as Record<string, unknown>,
  /** "PATCH /cards/c1 {…}", each call in its order. */
  asked: [] as string[],
  last: undefined as ApiRequestInit | undefined,
}

export function startBackend(answers: Record<string, unknown> = {}): void {
  Object.assign(backend, { answers, asked: [], last: undefined })
}

/** The answer of a service that never gives one. */
export const silent = ({ signal }: ApiRequestInit) => new Promise((_, fail) => signal?.addEventListener('abort', () => fail(new DOMException('Aborted', 'AbortError'))))

/** The calls, without their bodies, that come while something happens. */
export async function askedDuring(act: () => unknown): Promise<string[]> {
  const before = backend.asked.length
  await act()
  return backend.asked
    .slice(before)
    .map((call) => call.split(' ', 2).join(' '))
    .sort()
}

async function answer(path: string, init: ApiRequestInit = {}): Promise<unknown> {
  const call = `${init.method ?? 'GET'} ${path.replace('/api/v1', '')}`
  backend.asked.push(init.body === undefined ? call : `${call} ${init.body}`)
  backend.last = init
  const known = backend.answers[call]
  const given: unknown = typeof known === 'function' ? await known(init) : known
  if (given instanceof Error) throw given
  // Each answer is parsed anew.
  return withoutNulls(structuredClone(given ?? null))
}

const ask = (path: string, init?: ApiRequestInit) => withinSession(() => answer(path, init))

export const http = { apiFetch: ask, outlastingFetch: answer, referralFetch: ask, apiUrl: (path: string) => `http://backend${path}` }
