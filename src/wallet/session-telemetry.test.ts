/*
 * Checks which lost or stuck sessions get reported, how often, and with which explanation. Each
 * test gets a fresh telemetry module and a fresh fake service, because the module keeps its state
 * in module variables and attaches its listeners on import. The crash reporter is mocked, and the
 * tests read the reasons back from the texts it was given. Time is faked, so the limits can be
 * tried to the millisecond.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import type { service as fake } from './fake-wallet-service'

/**
 * vi.mock is lifted above the imports, so the mocks its factory uses have to be hoisted as well.
 */
const { reportMessage, addBreadcrumb } = vi.hoisted(() => ({ reportMessage: vi.fn(), addBreadcrumb: vi.fn() }))
vi.mock('@/platform/crash-reports', () => ({ reportMessage, addBreadcrumb }))

const runtime = globalThis as { __ulveraSessionTelemetryInstalled?: boolean }
let printed: unknown[][]
let telemetry: typeof import('./session-telemetry')
let service: typeof fake

/**
 * Cuts everything up to the last colon and space: "Auto sign-out: boot_timeout" becomes
 * "boot_timeout".
 */
const reasons = () => reportMessage.mock.calls.map(([text]) => String(text).replace(/^.*: /, ''))
const lastReport = () => reportMessage.mock.lastCall?.[1]

beforeEach(async () => {
  vi.useFakeTimers()
  vi.resetModules()
  // A service of its own, so that no listener of the test before hears it.
  vi.doMock('@/platform/wallet-service', () => import('./fake-wallet-service'))
  reportMessage.mockClear()
  printed = []
  // Has to stand before the import below, which wraps whatever console.log is at that moment.
  console.log = (...values) => printed.push(values)
  // The flag outlives resetModules. Left at true, it would keep the new module from listening to
  // the new service.
  runtime.__ulveraSessionTelemetryInstalled = false
  service = (await import('./client')).dynamicClient as typeof fake
  // Cleared before the import, because the module takes a token it finds as proof of an earlier
  // session.
  service.setToken(null)
  telemetry = await import('./session-telemetry')
})

test('the same reason counts once in five seconds, another one between breaks the row', () => {
  telemetry.reportLogout('boot_timeout')
  vi.advanceTimersByTime(4000)
  telemetry.reportLogout('boot_timeout')
  // At 6000 ms the first report is more than 5000 ms old. The one dropped at 4000 ms did not
  // extend the row.
  vi.advanceTimersByTime(2000)
  telemetry.reportLogout('boot_timeout')
  telemetry.reportLogout('dead_session')
  telemetry.reportLogout('boot_timeout')
  expect(reasons()).toEqual(['boot_timeout', 'boot_timeout', 'dead_session', 'boot_timeout'])
})

test('a sign-out by the app is silent until somebody signs in again', () => {
  service.setToken('a')
  telemetry.markOwnLogout()
  service.signOut()
  telemetry.reportLogout('dead_session')
  expect(reasons()).toEqual([])
  service.setToken('b')
  service.signOut()
  expect(reasons()).toEqual(['dynamic_logged_out'])
})

test('who was never signed in cannot lose a session', () => {
  service.signOut()
  expect(reasons()).toEqual([])
})

test.each([
  [119_000, 'token_refresh_failed'],
  [120_000, 'none'],
])('the latest trouble explains a sign-out %s ms later as %s', (ms, kind) => {
  telemetry.noteSessionTrouble('webview_load_failed', 'old')
  // The name, the x's and the blank take 11 + 280 + 1 = 292 characters, so a cut at 300 before the
  // masking would leave 8 characters of the token.
  telemetry.noteSessionTrouble('token_refresh_failed', new TypeError(`${'x'.repeat(280)} eyJhbGciOiJI.eyJzdWIiOiJhZGEifQ.abcdef`))
  expect(reportMessage).not.toHaveBeenCalled()
  vi.advanceTimersByTime(ms)
  // The SDK's own state is spread after the details, so hasToken comes out as false.
  telemetry.reportLogout('boot_timeout', { hasToken: 'overruled', path: '/x' })
  expect(lastReport()).toMatchObject({ level: 'warning', tags: { logout_trouble: kind }, extra: { hasToken: false, path: '/x' } })
  if (kind === 'none') return expect(lastReport().extra.trouble).toBeNull()
  expect(lastReport().extra.trouble.detail).toMatch(/^TypeError: x+ •••$/)
})

test('a stuck session is told once a minute for each kind, during a sign-out too', () => {
  telemetry.markOwnLogout()
  telemetry.reportSessionStuck('boot_no_session')
  vi.advanceTimersByTime(30_000)
  telemetry.reportSessionStuck('boot_no_session')
  telemetry.reportSessionStuck('unauthorized_refresh_failed')
  expect(reasons()).toEqual(['boot_no_session', 'unauthorized_refresh_failed'])
})

test('it listens to the console once, hears only lines that begin with a lost wallet, and passes all on', async () => {
  vi.resetModules()
  const wrapper = console.log
  await import('./session-telemetry')
  expect(console.log).toBe(wrapper)

  const record = { token: 'as it is' }
  console.log(record, 'Wallet not found for verified credential 7')
  // Begins with other words, so the trouble noted from the line before stays the latest.
  console.log('It says: Wallet not found for verified credential 8')
  expect(printed).toEqual([[record, 'Wallet not found for verified credential 7'], ['It says: Wallet not found for verified credential 8']])
  telemetry.reportLogout('boot_timeout')
  expect(lastReport().extra.trouble).toMatchObject({ kind: 'dynamic_wallet_not_found', detail: 'Wallet not found for verified credential 7' })
})
