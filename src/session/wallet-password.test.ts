// @vitest-environment jsdom
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { startWorld, type RealWorld } from '@/testing/real-world'

/** Whatever goes wrong on the way, the money in the wallet stays within reach. */
const PASSCODE = '123456'
const OTHER = 'f'.repeat(64)

let world: RealWorld
let wallet: typeof import('@/wallet')
let migration: typeof import('./wallet-password')
let starts = 0

const live = () => wallet.dynamicClient.auth.authenticatedUser!
const type = (passcode: string) => migration.migrateWalletPasswordOffPasscode(passcode, live())

/** What an earlier run has found out is gone. */
async function startAnew(): Promise<void> {
  migration = (await import(/* @vite-ignore */ `./wallet-password?start=${(starts += 1)}`)) as typeof migration
}

/** The wallet is locked with the old passcode, and the app has just started. */
async function begin(metadata: Record<string, string> = {}): Promise<void> {
  await world.control('PATCH /people/theo', { wallet: { password: PASSCODE }, metadata })
  await wallet.refreshDynamicUser()
  await vi.waitFor(() => expect(live().metadata).toEqual(metadata), { interval: 1 })
  await world.control('DELETE /requests')
  await startAnew()
}

async function passwords(person = 'theo') {
  const { metadata, wallet } = await world.control<{ metadata?: Record<string, string>; wallet: { password?: string } }>(`GET /people/${person}`)
  return { stored: metadata?.walletPassword, opens: wallet.password }
}

const calls = () =>
  world
    .requestLog()
    .filter(({ system }) => system === 'auth')
    .map(({ method, path }) => `${method} ${path.split('/').at(-1)}`)
const changes = () => calls().filter((call) => /^(PATCH|PUT)/.test(call))

beforeAll(async () => {
  world = await startWorld(5500)
  wallet = await import('@/wallet')
})
afterAll(() => world.close())

beforeEach(async () => {
  await world.begin()
  await world.signIn('theo')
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
])(
  'whichever call is %s, one more correct passcode ends with a wallet that the stored password opens',
  async (_, failure) => {
    for (const comesAfter of ['the same day', 'a new start']) {
      for (let call = 0; ; call += 1) {
        await begin()
        const { id } = await world.rule({ path: '*/api/v0/*', skip: call, ...failure })
        await type(PASSCODE)
        const { stored, opens } = await passwords()
        expect([PASSCODE, stored], `call ${call}`).toContain(opens)
        const isPast = (await world.control<{ id: string }[]>('GET /rules')).length > 0
        if (isPast) {
          await world.control(`DELETE /rules/${id}`)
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
  },
  120_000,
)

test('an interrupted change is finished although the lock screen has just opened the wallet with the passcode', async () => {
  await begin({ walletPassword: OTHER })
  const goOn = await world.hold('*/refresh')
  void wallet.ensureEmbeddedWallet(PASSCODE)
  const run = type(PASSCODE)
  await vi.waitFor(() => expect(calls()).toContain('POST refresh'))
  await goOn()
  expect(await run).toBe('migrated')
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
  const goOn = await world.hold('*/password', { method: 'PUT' })
  const run = type(PASSCODE)
  await vi.waitFor(() => expect(calls()).toContain('PUT password'))
  await world.control('PATCH /people/theo', { metadata: { walletPassword: OTHER } })
  await goOn()
  expect(await run).toBe('migrated')
  expect(await passwords()).toEqual({ stored: OTHER, opens: OTHER })
})

test('one that comes later still is found with the next passcode', async () => {
  await type(PASSCODE)
  await world.control('PATCH /people/theo', { metadata: { walletPassword: OTHER } })
  await wallet.refreshDynamicUser()
  await vi.waitFor(() => expect(wallet.getManagedWalletPassword(live())).toBe(OTHER))
  await type(PASSCODE)
  expect(await passwords()).toEqual({ stored: OTHER, opens: OTHER })
})

test.each(['GET */state', 'POST */refresh', 'POST */unlock', 'PATCH */user'])('a run whose person signs out during %s touches nobody else', async (call) => {
  const [method, path] = call.split(' ')
  const goOn = await world.hold(path!, { method })
  const run = type(PASSCODE)
  await vi.waitFor(() => expect(calls()).toContain(`${method} ${path!.slice(2)}`))
  await world.signOut()
  await world.signIn('ada')
  await world.control('PATCH /people/ada', { wallet: { password: PASSCODE } })
  await goOn()
  expect(['failed', 'unknown-state']).toContain(await run)
  expect(await passwords('ada')).toEqual({ stored: undefined, opens: PASSCODE })
  expect((await passwords()).opens).toBe(PASSCODE)
})

test.each([
  ['unknown-state', async () => world.control('POST /rules', { path: '*/state', status: 500 })],
  ['not-needed', async () => world.control('PATCH /people/theo', { wallet: { locked: false } })],
])('%s changes nothing', async (result, prepare) => {
  await prepare()
  expect(await type(PASSCODE)).toBe(result)
  expect(changes()).toEqual([])
})
