// @vitest-environment jsdom
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { startSandbox, type Sandbox } from '../../sandbox'

/** Whatever goes wrong on the way, the money in the wallet stays within reach. */
const PASSCODE = '123456'
const OTHER = 'f'.repeat(64)

let world: Sandbox
let wallet: typeof import('@/wallet')
let migration: typeof import('./wallet-password')
let starts = 0

const control = async <T = Record<string, never>>(call: string, body?: unknown): Promise<T> => {
  const [method, path] = call.split(' ')
  const answer = await fetch(world.controlUrl + path, { method, headers: { 'Content-Type': 'application/json' }, body: JSON.stringify(body) })
  const result = (await answer.json()) as T
  expect(answer.status, JSON.stringify(result)).toBe(200)
  return result
}

const rule = (body: object) => control('POST /rules', { path: '*/api/v0/*', ...body })
const live = () => wallet.dynamicClient.auth.authenticatedUser!
const type = (passcode: string) => migration.migrateWalletPasswordOffPasscode(passcode, live())

/** What an earlier run has found out is gone. */
async function startAnew(): Promise<void> {
  migration = (await import(/* @vite-ignore */ `./wallet-password?start=${(starts += 1)}`)) as typeof migration
}

async function signIn(name: string): Promise<void> {
  if (wallet.dynamicClient.auth.token) await wallet.logoutDynamic()
  const email = `${name}@ulvera.example`
  await wallet.sendEmailOtp(email)
  const [mail] = await control<{ code: string }[]>(`GET /mailbox?to=${email}`)
  await wallet.verifyOtpForMethod('email', mail!.code)
  await vi.waitFor(() => expect(wallet.getSolWallet()).toBeDefined(), { interval: 5 })
}

/** The wallet is locked with the old passcode, and the app has just started. */
async function begin(metadata: Record<string, string> = {}): Promise<void> {
  await control('PATCH /people/theo', { wallet: { password: PASSCODE }, metadata })
  await wallet.refreshDynamicUser()
  await vi.waitFor(() => expect(live().metadata).toEqual(metadata), { interval: 1 })
  await control('DELETE /requests')
  await startAnew()
}

async function passwords(person = 'theo') {
  const { metadata, wallet } = await control<{ metadata?: Record<string, string>; wallet: { password?: string } }>(`GET /people/${person}`)
  return { stored: metadata?.walletPassword, opens: wallet.password }
}

const calls = () => world.requestLog().filter(({ system }) => system === 'auth').map(({ method, path }) => `${method} ${path.split('/').at(-1)}`)
const changes = () => calls().filter((call) => /^(PATCH|PUT)/.test(call))

beforeAll(async () => {
  world = await startSandbox({ port: 5500 })
  const { sandboxSettings } = await vi.importActual<typeof import('@/platform/sandbox-settings')>('@/platform/sandbox-settings')
  vi.doMock('@/platform/settings', () => ({ settings: sandboxSettings(world.apiUrl, 'http://localhost:8080'), app: {} }))
  wallet = await import('@/wallet')
  await wallet.dynamicClient.sdk.retry()
})

afterAll(() => world.close())

beforeEach(async () => {
  world.reset()
  await signIn('theo')
  await begin()
})

test('the password is stored first and changed second, once for two runs at the same moment', async () => {
  expect(await Promise.all([type(PASSCODE), type(PASSCODE)])).toEqual(['migrated', 'migrated'])
  const { stored, opens } = await passwords()
  expect(stored).toMatch(/^[0-9a-f]{64}$/)
  expect(opens).toBe(stored)
  expect(changes()).toEqual(['PATCH user', 'PUT password'])
})

test('a wrong passcode stores nothing', async () => {
  expect(await type('654321')).toBe('failed')
  expect(await passwords()).toEqual({ stored: undefined, opens: PASSCODE })
  expect(changes()).toEqual([])
})

test('a wrong passcode stores nothing either while the right one keeps the wallet open', async () => {
  expect(await wallet.unlockSolEmbeddedWallet(PASSCODE)).toBe('ok')
  expect(await type('654321')).toBe('failed')
  expect(await passwords()).toEqual({ stored: undefined, opens: PASSCODE })
  expect(await type(PASSCODE)).toBe('migrated')
})

test.each([
  ['refused', { status: 500 }],
  ['never delivered', { drop: true }],
  ['carried out, its answer lost', { carryOut: true, drop: true }],
])('whichever call is %s, one more correct passcode ends with a wallet that the stored password opens', async (_, failure) => {
  for (const comesAfter of ['the same day', 'a new start']) {
    for (let call = 0; ; call += 1) {
      await begin()
      const { id } = await rule({ skip: call, ...failure })
      await type(PASSCODE)
      const { stored, opens } = await passwords()
      expect([PASSCODE, stored], `call ${call}`).toContain(opens)
      const isPast = (await control<{ id: string }[]>('GET /rules')).length > 0
      if (isPast) {
        await control(`DELETE /rules/${id}`)
        expect(call).toBeGreaterThan(6)
        break
      }
      if (comesAfter === 'a new start') await startAnew()
      await type(PASSCODE)
      const end = await passwords()
      expect(end.stored, `call ${call}, ${comesAfter}`).toMatch(/^[0-9a-f]{64}$/)
      expect(end.opens, `call ${call}, ${comesAfter}`).toBe(end.stored)
    }
  }
}, 120_000)

test('an interrupted change is finished although the lock screen has just opened the wallet with the passcode', async () => {
  await begin({ walletPassword: OTHER })
  await rule({ path: '*/refresh', delayMs: 100 })
  void wallet.ensureEmbeddedWallet(PASSCODE)
  expect(await type(PASSCODE)).toBe('migrated')
  expect(await passwords()).toEqual({ stored: OTHER, opens: OTHER })
})

test('a wallet that has left the passcode behind is asked once a start, not at every unlock', async () => {
  await type(PASSCODE)
  await startAnew()
  expect(await type(PASSCODE)).toBe('already-managed')
  const before = calls().length
  expect(await type(PASSCODE)).toBe('already-managed')
  expect(calls()).toHaveLength(before)
})

test('the wallet moves on to the password that another device has stored during the change', async () => {
  await rule({ method: 'PUT', path: '*/password', delayMs: 150 })
  const run = type(PASSCODE)
  await vi.waitFor(() => expect(calls()).toContain('PUT password'), { interval: 5 })
  await control('PATCH /people/theo', { metadata: { walletPassword: OTHER } })
  expect(await run).toBe('migrated')
  expect(await passwords()).toEqual({ stored: OTHER, opens: OTHER })
})

test('one that comes later still is found with the next passcode', async () => {
  await type(PASSCODE)
  await control('PATCH /people/theo', { metadata: { walletPassword: OTHER } })
  await wallet.refreshDynamicUser()
  await vi.waitFor(() => expect(wallet.getManagedWalletPassword(live())).toBe(OTHER))
  await type(PASSCODE)
  expect(await passwords()).toEqual({ stored: OTHER, opens: OTHER })
})

test.each(['GET */state', 'POST */refresh', 'POST */unlock', 'PATCH */user'])('a run whose person signs out during %s touches nobody else', async (call) => {
  const [method, path] = call.split(' ')
  await rule({ method, path, delayMs: 150 })
  const run = type(PASSCODE)
  await vi.waitFor(() => expect(calls()).toContain(`${method} ${path!.slice(2)}`), { interval: 5 })
  await signIn('ada')
  await control('PATCH /people/ada', { wallet: { password: PASSCODE } })
  expect(['failed', 'unknown-state']).toContain(await run)
  expect(await passwords('ada')).toEqual({ stored: undefined, opens: PASSCODE })
  expect((await passwords()).opens).toBe(PASSCODE)
})

test.each([
  ['unknown-state', async () => control('POST /rules', { path: '*/state', status: 500 })],
  ['not-needed', async () => control('PATCH /people/theo', { wallet: { locked: false } })],
])('%s changes nothing', async (result, prepare) => {
  await prepare()
  expect(await type(PASSCODE)).toBe(result)
  expect(changes()).toEqual([])
})
