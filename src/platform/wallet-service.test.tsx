// @vitest-environment jsdom
import { cleanup, render } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { createWalletService, type WalletService } from './wallet-service'

const ada = { userId: 'ada', email: 'ada@ulvera.example' }
const wallet = { id: 'w1', address: 'A1', chain: 'SOL' }

/**
 * A promise lets a test hold an answer back until it chooses, or reject it as a broken network
 * would.
 */
type Answer = { status?: number; json?: unknown } | Promise<{ status?: number; json?: unknown }>
/**
 * Keyed by method and path, and looked up when the call arrives, so a test can swap an answer
 * halfway through.
 */
let answers: Record<string, () => Answer>
/**
 * Each entry is method and path, followed by a space and the JSON body where there is one.
 */
let asked: string[]
let service: WalletService
let host: ReturnType<typeof render>

/** What the service told, in order. */
function events(): string[] {
  const told: string[] = []
  service.sdk.on('loadedChanged', (loaded) => told.push(`loaded ${loaded}`))
  service.auth.on('tokenChanged', (token) => told.push(`token ${token}`))
  service.auth.on('authenticatedUserChanged', (user) => told.push(`user ${user?.userId}`))
  service.auth.on('loggedOut', (user) => told.push(`out ${user?.userId}`))
  service.wallets.on('userWalletsChanged', ({ length }) => told.push(`wallets ${length}`))
  return told
}

/**
 * No test here opens a connection, so the network can do without addresses.
 */
const create = () => createWalletService({ environmentId: 'env', appName: '', appLogoUrl: '', appOrigin: '', solanaNetwork: { rpcUrls: [] } as never })
/**
 * Mounting is what starts the load. Until then, calls to the service stay waiting.
 */
const mount = () => (host = render(<service.reactNative.WebView />))
const quiet = () => new Promise((resolve) => setTimeout(resolve, 20))
/** The answer to such a call is under way. */
const isAsked = (call: string) => vi.waitFor(() => expect(asked).toContain(call))
/**
 * A promise that never settles cannot be awaited, so one still open after 20 ms counts as not
 * ended.
 */
const hasEnded = (call: Promise<unknown>) => Promise.race([call.then(() => true), quiet().then(() => false)])

beforeEach(() => {
  localStorage.clear()
  asked = []
  answers = {
    'GET /load': () => ({ json: { status: 'ready' } }),
    'GET /wallets': () => ({ json: [wallet] }),
    'POST /email/send': () => ({ json: { pendingId: 'p1' } }),
    'POST /email/verify': () => ({ json: { token: 't1', user: ada } }),
    'POST /user/refresh': () => ({ json: { token: 't2', user: ada } }),
    'POST /logout': () => ({ json: {} }),
  }
  vi.stubGlobal('fetch', async (url: string, { method, body }: RequestInit) => {
    // What follows the environment in the address is the key: ".../sdk/env/load" asked with GET
    // becomes "GET /load".
    const call = `${method} ${url.split('/sdk/env')[1]}`
    asked.push(body ? `${call} ${body}` : call)
    // A call without a prepared answer gets a 404 and an empty object.
    const { status = 200, json } = await (answers[call]?.() ?? { status: 404 })
    return new Response(JSON.stringify(json ?? {}), { status })
  })
  service = create()
})

afterEach(cleanup)

test('calls wait until the service has loaded; then token, person and wallets come by their events', async () => {
  const told = events()
  const sent = service.auth.email.sendOTP(ada.email)
  expect(await hasEnded(sent)).toBe(false)
  expect(asked).toEqual([])
  mount()
  await sent
  await service.auth.email.verifyOTP('123456')
  expect(asked).toContain('POST /email/verify {"pendingId":"p1","code":"123456"}')
  // The wallets need a request of their own after the person is known, so they may still be
  // missing when `verifyOTP` ends.
  await vi.waitFor(() => expect(told).toEqual(['loaded true', 'token t1', 'user ada', 'wallets 1']))

  await service.auth.logout()
  // The first four entries belong to the sign-in. The user is already null when told, hence
  // "undefined", while `loggedOut` still carries the person who left.
  expect(told.slice(4)).toEqual(['token null', 'user undefined', 'wallets 0', 'out ada'])
})

test('a session survives a reload of the page, until a sign-out', async () => {
  mount()
  await service.auth.email.verifyOTP('123456')
  // A second service shares nothing with the first but `localStorage`, just as a reloaded page
  // would.
  service = create()
  mount()
  await service.sdk.waitForReady()
  expect([service.auth.token, service.auth.authenticatedUser]).toEqual(['t1', ada])
  await service.auth.logout()
  service = create()
  mount()
  await service.sdk.waitForReady()
  expect(service.auth.token).toBeNull()
})

test('a failed load waits for a retry', async () => {
  answers['GET /load'] = () => ({ json: { status: 'failed', phase: 'fetch', error: { message: 'No page' } } })
  mount()
  await vi.waitFor(() => expect(service.sdk.loadState).toEqual({ status: 'failed', phase: 'fetch', error: { message: 'No page' } }))
  answers['GET /load'] = () => ({ json: { status: 'ready' } })
  // `retry` ends only after the new load has been answered, so `loaded` can be read at once.
  await service.sdk.retry()
  expect(service.sdk.loaded).toBe(true)
})

// Both cases raise the service's load counter, which is what makes the held answer belong to an
// earlier load.
test.each([
  ['its host goes', () => host.unmount()],
  ['it loads anew', () => void service.sdk.retry()],
])('a call under way never ends when %s', async (_, happens) => {
  mount()
  await service.sdk.waitForReady()
  let answer = () => {}
  // The held answer is a failure: were it let through, `register` would reject, the `catch` would
  // turn that into an end, and `hasEnded` would give true.
  answers['POST /passkeys'] = () => new Promise((resolve) => (answer = () => resolve({ status: 500 })))
  const call = service.passkeys.register().catch(() => {})
  await isAsked('POST /passkeys')
  happens()
  answer()
  expect(await hasEnded(call)).toBe(false)
})

test('a passkey sign-in may succeed by its token alone', async () => {
  // `ends: false` has the session entered while the call itself stays open for good.
  answers['POST /passkeys/sign-in'] = () => ({ json: { token: 't1', user: ada, ends: false } })
  mount()
  const signIn = service.auth.passkey.signIn()
  await vi.waitFor(() => expect(service.auth.token).toBe('t1'))
  expect(await hasEnded(signIn)).toBe(false)
})

test('a refresh that ends after the sign-out brings nobody back', async () => {
  mount()
  await service.auth.email.verifyOTP('123456')
  let answer = () => {}
  answers['POST /user/refresh'] = () => new Promise((resolve) => (answer = () => resolve({ json: { token: 't2', user: ada } })))
  const refreshed = service.auth.refreshUser()
  // The refresh must be on its way before the sign-out, or it would count as one begun after it.
  await isAsked('POST /user/refresh')
  await service.auth.logout()
  answer()
  await refreshed
  // A refresh enters its session one timer turn after it ends, so checking at once would prove
  // nothing.
  await quiet()
  expect(service.auth.token).toBeNull()
  expect(localStorage).toHaveLength(0)
})

test('a log-out that lands late leaves the next person alone', async () => {
  mount()
  await service.auth.email.verifyOTP('123456')
  let land = () => {}
  answers['POST /logout'] = () => new Promise((resolve) => (land = () => resolve({ json: {} })))
  // This log-out notes the count of sign-outs, 0, before it asks. The second one raises it to 1,
  // so when the first lands the numbers differ and the new session stays.
  const late = service.auth.logout()
  await isAsked('POST /logout')
  answers['POST /logout'] = () => ({ json: {} })
  await service.auth.logout()
  await service.auth.email.verifyOTP('123456')
  land()
  await late
  expect(service.auth.token).toBe('t1')
})

test('a failure keeps its text, status and code', async () => {
  // The answer's fields are copied onto the error, so callers can tell failures apart by `code`
  // and not by text.
  answers['POST /email/send'] = () => ({ status: 422, json: { message: 'Bad address', code: 'invalid_email' } })
  mount()
  await expect(service.auth.email.sendOTP('x')).rejects.toMatchObject({ message: 'Bad address', status: 422, code: 'invalid_email' })
  // No response at all: the browser's own wording must give way to the app's.
  answers['POST /email/send'] = () => Promise.reject(new TypeError('Failed to fetch'))
  await expect(service.auth.email.sendOTP('x')).rejects.toThrow('Network request failed')
})
