/*
 * Runs the request client against a fake wallet service, a stubbed fetch and fake timers, so that
 * renewals, retries and sign-outs can be timed exactly. A test sets `reply` for the server's
 * answers, lets a call run to its end with `settled`, and then looks at `sent`, `signOuts` and the
 * reports. The client keeps its state in module variables, such as the refresh under way and the
 * last lost token, so the modules are loaded anew before each test.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import type { service as fake } from '@/wallet/fake-wallet-service'

const { reportMessage } = vi.hoisted(() => ({ reportMessage: vi.fn() }))
vi.mock('@/platform/wallet-service', () => import('@/wallet/fake-wallet-service'))
vi.mock('@/platform/crash-reports', () => ({ reportMessage, addBreadcrumb: vi.fn() }))

const ada = { userId: 'ada' }
/**
 * readClaims parses only the middle part; the bare name at the end lets `sent` tell tokens apart.
 * `servicesClock` puts iat and exp on another clock than the phone's.
 */
const token = (name: string, secondsLeft = 3600, servicesClock = Date.now()) => {
  const iat = Math.floor(servicesClock / 1000)
  const claims = { sub: name, iat, exp: iat + secondsLeft }
  return `eyJhbGciOiJI.${btoa(JSON.stringify(claims))}.${name}`
}

type Reply = { status?: number; json?: unknown; text?: string }
/** What was asked, as "path token's name". */
let sent: string[]
/**
 * `nth` counts from 1 over all paths, since the request is pushed to `sent` before the reply is
 * asked for.
 */
let reply: (path: string, nth: number) => Reply | Promise<Reply>
let signOuts: number
let service: typeof fake
let api: typeof import('./http') &
  typeof import('./session-token') &
  typeof import('./session-expiry') &
  typeof import('../query-client') &
  Pick<typeof import('@tanstack/react-query'), 'QueryObserver'>

const reports = () => reportMessage.mock.calls.map(([message]) => message)

beforeEach(async () => {
  vi.useFakeTimers()
  vi.resetModules()
  reportMessage.mockClear()
  delete (globalThis as Record<string, unknown>).__ulveraSessionTelemetryInstalled
  sent = []
  signOuts = 0
  reply = () => ({ json: { ok: true } })
  vi.stubGlobal('fetch', async (url: string, init: RequestInit) => {
    const path = new URL(url).pathname
    sent.push(`${path} ${(init.headers as Record<string, string>).Authorization?.split('.')[2]}`)
    const { status = 200, json, text = json === undefined ? '' : JSON.stringify(json) } = await reply(path, sent.length)
    // The Response constructor throws when a 204 has a body, even an empty string.
    return new Response(status === 204 ? null : text, { status, statusText: status === 401 ? 'Unauthorized' : 'Status text' })
  })
  service = (await import('@/wallet/client')).dynamicClient as typeof fake
  service.setLoadState({ status: 'ready' })
  service.setUser(ada)
  service.setToken(token('old'))
  service.auth.refreshUser = vi.fn(async () => {
    service.setToken(token('new'))
    return ada
  })
  const { QueryObserver } = await import('@tanstack/react-query')
  api = { ...(await import('./http')), ...(await import('./session-token')), ...(await import('./session-expiry')), ...(await import('../query-client')), QueryObserver }
  api.setSessionExpiredHandler(() => signOuts++)
})

afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

/**
 * Turns a rejection into a value, and attaches both handlers before the timers run, so that a
 * failure halfway is not reported as unhandled.
 */
const settled = async <T>(call: Promise<T>) => {
  const outcome = call.then(
    (value) => value,
    (error: Error) => error,
  )
  await vi.runAllTimersAsync()
  return outcome
}

/** Keeps a reading on show, as a page does. Outside a browser the cache has no intervals. */
const show = (path: string) => new api.QueryObserver(api.queryClient, { queryKey: [path], queryFn: () => api.apiFetch(path) }).subscribe(() => {})

test.each([
  ['JSON', { json: { a: 1 } }, { a: 1 }],
  ['nothing', { status: 204 }, null],
  ['null alone', { text: 'null' }, null],
  ['nulls', { json: { a: null, b: [null, 0, '', { c: null, d: false }], e: {} } }, { b: [0, '', { d: false }], e: {} }],
  ['a refusal with words', { status: 409, json: { message: 'Taken.' } }, { name: 'ApiError', status: 409, message: 'Taken.', body: { message: 'Taken.' } }],
  ['a refusal without words', { status: 500, json: { message: 7 } }, { status: 500, message: 'Status text' }],
  ['a page instead of JSON', { text: '<html>' }, { name: 'ApiError', status: 200, message: '200 Status text', body: '<html>' }],
])('an answer with %s', async (_, answer, outcome) => {
  reply = () => answer
  const result = await settled(api.apiFetch('/api/v1/x'))
  if (outcome && 'status' in outcome) expect(result).toMatchObject(outcome)
  else expect(result).toEqual(outcome)
})

test('a broken connection has the same words on every platform, and an abort stays what it is', async () => {
  const platforms = new TypeError('fetch failed: The Internet connection appears to be offline.')
  reply = () => Promise.reject(platforms)
  expect(await settled(api.apiFetch('/api/v1/x'))).toMatchObject({ name: 'TypeError', message: 'Network request failed', cause: platforms })
  const abort = new AbortController()
  abort.abort()
  expect(await settled(api.apiFetch('/api/v1/x', { signal: abort.signal }))).toBe(platforms)
})

test('a refused request is sent once more, with the token that the refresh brought', async () => {
  reply = (_, nth) => (nth === 1 ? { status: 401, json: {} } : { json: 'mine' })
  expect(await settled(api.apiFetch('/api/v1/x'))).toBe('mine')
  expect(sent).toEqual(['/api/v1/x old', '/api/v1/x new'])
})

test('the new token counts even when the service tells of it after its answer', async () => {
  service.auth.refreshUser = vi.fn(async () => {
    // 50 ms lies within the 500 ms that refresh() waits for tokenChanged; without that wait the
    // second send would still carry "old".
    setTimeout(() => service.setToken(token('new')), 50)
    return ada
  })
  reply = (_, nth) => (nth === 1 ? { status: 401, json: {} } : { json: 'mine' })
  await settled(api.apiFetch('/api/v1/x'))
  expect(sent[1]).toBe('/api/v1/x new')
})

test('ten requests with an old token cause one refresh and go out with the new one', async () => {
  service.setToken(token('old', 60))
  // 60 - 31 leaves 29 s, just under the margin of 30, and a token 31 s old no longer counts as
  // just come. All ten then share one refreshInFlight.
  vi.advanceTimersByTime(31_000)
  await settled(Promise.all(Array.from({ length: 10 }, () => api.apiFetch('/api/v1/x'))))
  expect(service.auth.refreshUser).toHaveBeenCalledTimes(1)
  expect(new Set(sent)).toEqual(new Set(['/api/v1/x new']))
})

test('a refusal that comes after the refresh of another request causes no second one', async () => {
  let refuseLate = () => {}
  reply = (path, nth) => {
    // The sends are late, quick, quick again, late again. When the late refusal comes, the token
    // is "new" but its sentWith is "old", so afterUnauthorized sends again without asking for a
    // refresh.
    if (nth > 2) return { json: 'mine' }
    if (path.endsWith('quick')) return { status: 401, json: {} }
    return new Promise((resolve) => (refuseLate = () => resolve({ status: 401, json: {} })))
  }
  const late = api.apiFetch('/api/v1/late')
  await settled(api.apiFetch('/api/v1/quick'))
  refuseLate()
  expect(await settled(late)).toBe('mine')
  expect(service.auth.refreshUser).toHaveBeenCalledTimes(1)
})

test('a token with 30 seconds left, or one that nobody can read, is not renewed ahead', async () => {
  service.setToken(token('old', 30))
  await settled(api.apiFetch('/api/v1/x'))
  // Claims that cannot be parsed leave secondsLeft undefined, so such a token is used as it is
  // until the server refuses it.
  service.setToken('a.b.unreadable')
  await settled(api.apiFetch('/api/v1/x'))
  expect(sent).toEqual(['/api/v1/x old', '/api/v1/x unreadable'])
})

test.each([
  ['ahead', 61],
  ['behind', -61],
])("with a phone's clock an hour %s, a token is renewed when it is old and not before", async (_, minutes) => {
  // On a phone 61 minutes ahead, exp of a new token is already 60 s past; on one 61 behind, 7260 s
  // seem left. Counting from the token's arrival gives 3600 s in both cases.
  const servicesClock = () => Date.now() - minutes * 60_000
  service.auth.refreshUser = vi.fn(async () => {
    service.setToken(token('new', 3600, servicesClock()))
    return ada
  })
  service.setToken(token('old', 3600, servicesClock()))
  const ask = () => settled(api.apiFetch('/api/v1/x'))
  await ask()
  vi.advanceTimersByTime(3_500_000)
  await ask()
  expect(service.auth.refreshUser).not.toHaveBeenCalled()
  // At most 20 of the 3600 s remain now, so the next request renews; the one after it finds the
  // new token and does not.
  vi.advanceTimersByTime(80_000)
  await ask()
  await ask()
  expect(service.auth.refreshUser).toHaveBeenCalledTimes(1)
})

test('a request without an end counts as a broken connection after a minute', async () => {
  // This fetch ends only when its signal aborts, so the time limit has to come from the client.
  vi.stubGlobal('fetch', (_: string, { signal }: RequestInit) => new Promise((_, reject) => signal!.addEventListener('abort', () => reject(new Error('Aborted')))))
  const start = Date.now()
  expect(await settled(api.apiFetch('/api/v1/x'))).toMatchObject({ name: 'TypeError', message: 'Network request failed' })
  expect(Date.now() - start).toBe(60_000)
})

test('a sign-out that fails is tried again by the next refusal', async () => {
  reply = () => ({ status: 401, json: { reauthenticate: true } })
  api.setSessionExpiredHandler(async () => {
    signOuts++
    if (signOuts === 1) throw new Error('logout timed out')
  })
  // The first handler rejects, which makes fireSessionExpired forget the lost token, so the second
  // refusal signs out again. That succeeds, and the third refusal on the same token is ignored.
  for (const times of [1, 2, 2]) {
    await settled(api.apiFetch('/api/v1/x'))
    expect(signOuts).toBe(times)
  }
})

test('ten requests that stay refused end the session once, and the reason goes out before the sign-out', async () => {
  reply = () => ({ status: 401, json: { message: 'No.' } })
  const { markOwnLogout } = await import('@/wallet/session-telemetry')
  api.setSessionExpiredHandler(() => {
    // Reasons reported after this mark are silenced, so the report below appears only if it was
    // made before the handler ran.
    markOwnLogout()
    signOuts++
  })
  const outcomes = await settled(Promise.allSettled(Array.from({ length: 10 }, () => api.apiFetch('/api/v1/x'))))
  expect(outcomes).toHaveLength(10)
  expect(signOuts).toBe(1)
  expect(reports()).toEqual(['Auto sign-out: unauthorized_after_refresh'])
})

test.each([{ reason: 'session_revoked' }, { reauthenticate: true }])('a revoked session (%o) ends at once, and nothing is sent again', async (body) => {
  reply = () => ({ status: 401, json: body })
  expect(await settled(api.apiFetch('/api/v1/x'))).toMatchObject({ status: 401 })
  expect(sent).toHaveLength(1)
  expect(signOuts).toBe(1)
  expect(reports()).toEqual(['Auto sign-out: session_revoked'])
})

test('a refresh that fails keeps the session', async () => {
  // refresh() turns this rejection into false. The request is still sent a second time, but its
  // 401 then counts as a stuck session and not as a lost one.
  service.auth.refreshUser = vi.fn(() => Promise.reject(new Error('Network request failed')))
  reply = () => ({ status: 401, json: {} })
  expect(await settled(api.apiFetch('/api/v1/x'))).toMatchObject({ status: 401 })
  expect(signOuts).toBe(0)
  expect(reports()).toEqual(['Session stuck: unauthorized_refresh_failed'])
})

describe('a token that comes late', () => {
  // Longer than the 8 s that refreshToken waits, shorter than the 60 s after which a refresh is
  // given up: requests fail first, and the token still arrives.
  const COMES_AFTER_MS = 12_000

  beforeEach(() => {
    service.auth.refreshUser = vi.fn(async () => {
      await new Promise((resolve) => setTimeout(resolve, COMES_AFTER_MS))
      service.setToken(token('new'))
      return ada
    })
  })

  test.each([
    ['at once', 0],
    ['while the last try is still under way', 2500],
  ])('brings what had waited for it in vain, when answers come %s', async (_, answersAfterMs) => {
    service.setToken(token('old', 10))
    reply = async (path) => {
      // Read before the pause, as the other path may push to `sent` meanwhile.
      const isNew = sent.at(-1)!.endsWith('new')
      await new Promise((resolve) => setTimeout(resolve, answersAfterMs))
      return isNew ? { json: path } : { status: 401, json: {} }
    }
    const hides = ['/api/v1/x', '/api/v1/y'].map(show)
    await vi.advanceTimersByTimeAsync(COMES_AFTER_MS + 2 * answersAfterMs + 1100)
    expect([api.queryClient.getQueryData(['/api/v1/x']), api.queryClient.getQueryData(['/api/v1/y'])]).toEqual(['/api/v1/x', '/api/v1/y'])
    hides.forEach((hide) => hide())
    expect(signOuts).toBe(0)
  })

  test('brings what was asked before the service had loaded', async () => {
    service.setToken(null)
    service.setUser(null)
    service.setLoadState({ status: 'loading' })
    const hide = show('/api/v1/x')
    await vi.advanceTimersByTimeAsync(13_000)
    expect(sent).toEqual([])
    service.setLoadState({ status: 'ready' })
    service.setToken(token('new'))
    await vi.advanceTimersByTimeAsync(10)
    expect(sent).toEqual(['/api/v1/x new'])
    hide()
  })
})

test('a refused read is not read again because of the new token that it has brought itself, also while the sign-out hangs', async () => {
  api.setSessionExpiredHandler(() => new Promise(() => signOuts++))
  reply = () => ({ status: 401, json: {} })
  const hide = show('/api/v1/x')
  await vi.advanceTimersByTimeAsync(60_000)
  hide()
  // isAwaited stays false here: the refresh worked and the second refusal ended the session, so
  // the arrival of "new" starts no further read.
  expect([sent, signOuts]).toEqual([['/api/v1/x old', '/api/v1/x new'], 1])
})

test('the time limit ends the waiting, not the refresh', async () => {
  let finish = () => {}
  service.auth.refreshUser = vi.fn(() => new Promise<typeof ada>((resolve) => (finish = () => resolve(ada))))
  const first = api.refreshToken()
  await vi.advanceTimersByTimeAsync(8000)
  expect(await first).toBe(false)
  expect(await api.refreshToken()).toBe(false)
  expect(service.auth.refreshUser).toHaveBeenCalledTimes(1)
  // The token must change before the refresh ends; otherwise refresh() would wait up to 500 ms for
  // tokenChanged, and the 1 ms below would not be enough.
  service.setToken(token('new'))
  finish()
  await vi.advanceTimersByTimeAsync(1)
  void api.refreshToken()
  expect(service.auth.refreshUser).toHaveBeenCalledTimes(2)
})

test('a refresh that never ends locks nobody out for good', async () => {
  service.auth.refreshUser = vi.fn(() => new Promise<never>(() => {}))
  // settled also runs the 60 s timer that clears refreshInFlight; after the 8 s limit alone the
  // next call would get the same false again.
  expect(await settled(api.refreshToken())).toBe(false)
  service.auth.refreshUser = vi.fn(async () => ada)
  expect(await settled(api.refreshToken())).toBe(true)
})

test('a service that does not load ends a request after 12 s and signs nobody out', async () => {
  service.setToken(null)
  service.setUser(null)
  service.setLoadState({ status: 'loading' })
  const start = Date.now()
  expect(await settled(api.apiFetch('/api/v1/x'))).toMatchObject({ status: 401, body: null })
  // 10 s for the service to get ready, then ten looks 200 ms apart. Nobody is signed out, since
  // without sdk.loaded a missing token does not prove a dead session.
  expect(Date.now() - start).toBe(12000)
  expect([sent.length, signOuts]).toEqual([0, 0])
})

test('a session that is gone while the service is there ends once', async () => {
  // One request has to read a token first, or hasEverHadToken stays false and the loss would not
  // count as a dead session.
  await settled(api.apiFetch('/api/v1/x'))
  service.setToken(null)
  service.setUser(null)
  await settled(api.apiFetch('/api/v1/x'))
  await settled(api.apiFetch('/api/v1/x'))
  expect(signOuts).toBe(1)
  expect(reports()).toContain('Auto sign-out: dead_session')
})

test('a request from before the sign-out never uses the next person’s token, nor ends their session', async () => {
  reply = async () => {
    // The session changes while the answer is under way. Even a revoking body must then be left
    // alone: it speaks of the earlier session, and a sign-out now would hit bob's.
    api.queryClient.clear()
    service.setToken(token('bob'))
    return { status: 401, json: { reauthenticate: true } }
  }
  expect(await settled(api.apiFetch('/api/v1/x'))).toMatchObject({ status: 401 })
  expect(sent).toEqual(['/api/v1/x old'])
  expect(signOuts).toBe(0)

  service.setToken(null)
  // Without a token this request looks again every 200 ms, and must not go out with bob's when
  // that turns up.
  const waiting = api.apiFetch('/api/v1/x')
  api.queryClient.clear()
  service.setToken(token('bob'))
  expect(await settled(waiting)).toMatchObject({ status: 401 })
  expect(sent).toHaveLength(1)
})

test.each([
  ['the answer', { json: {} }],
  ['a refusal', { status: 404, json: {} }],
])('whatever should follow %s ends with the session, and never goes out as the next person', async (_, answer) => {
  reply = () => {
    api.queryClient.clear()
    service.setToken(token('bob'))
    return answer
  }
  const accept = () => api.apiFetch('/api/v1/accept')
  // Both ways lead to accept(), so neither the success nor the 404 may come out of apiFetch once
  // the session has changed; a follow-up started here would carry bob's token.
  const isMissing = (error: { status?: number }) => (error.status === 404 ? accept() : Promise.reject(error))
  await settled(api.apiFetch('/api/v1/start').then(accept, isMissing))
  expect(sent).toEqual(['/api/v1/start old'])
})

test('no line of the log repeats a token, a code or what an answer knows of people', async () => {
  const secret = token('secret')
  const written = vi.spyOn(console, 'warn').mockImplementation(() => {})
  // The first answer is a refusal with private fields; the second is a 200 that is not JSON, for
  // which exchange() logs an outline of the raw text.
  reply = (_, nth) =>
    nth === 1 ? { status: 400, json: { message: 'Taken.', jwt: secret, code: '482913', iban: 'DE89370400440532013000' } } : { text: `${' '.repeat(170)}${secret}` }
  const failure = await settled(api.apiFetch('/api/v1/x'))
  await settled(api.apiFetch('/api/v1/x'))
  const { logWarning } = await import('@/platform/log')
  logWarning('[area] failed', failure)
  const log = JSON.stringify(written.mock.calls)
  // Shows that lines were captured at all; on an empty log the next check would prove nothing.
  expect(log).toContain('400 GET /api/v1/x')
  expect(log).not.toMatch(/482913|eyJ|secret|DE89/)
})
