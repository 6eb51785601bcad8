/*
 * Runs passkey sign-in, registration and removal against a fake wallet service and a map in place
 * of secure storage. Time is faked, so waits of up to two minutes pass at once and limits can be
 * checked to the millisecond. Tests set how the service answers, start a call, and let outcomeOf
 * move the clock and report how the call stands.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { DynamicRequestError } from './dynamic-error'
import { service } from './fake-wallet-service'
import { canRemovePasskey, deletePasskey, isMissingPasskey, registerPasskeyWithVerification, signInWithPasskey } from './passkeys'
import { dynamicClient } from './client'

vi.mock('@/platform/wallet-service', () => import('./fake-wallet-service'))
/**
 * The mock factories are hoisted above the imports, where an ordinary constant would not exist
 * yet, so the map is made with vi.hoisted.
 */
const { storage } = vi.hoisted(() => ({ storage: new Map<string, string>() }))
vi.mock('@/platform/secure-storage', () => ({
  readItem: async (key: string) => storage.get(key) ?? null,
  writeItem: async (key: string, value: string) => storage.set(key, value),
  deleteItem: async (key: string) => storage.delete(key),
}))

const OWNER = 'auth-passkey-device-owner'
const iris = { userId: 'iris', verifiedCredentials: [{ id: 'old', format: 'passkey' }] }
/**
 * The same person with one more passkey, so that a registration can be told by the id that was not
 * there before.
 */
const withNewPasskey = { ...iris, verifiedCredentials: [...iris.verifiedCredentials, { id: 'new', format: 'passkey' }] }
const never = () => new Promise<never>(() => {})

beforeEach(() => {
  vi.useFakeTimers()
  storage.clear()
  service.setToken(null)
  service.setUser(null)
  service.setLoadState({ status: 'ready' })
})
afterEach(() => vi.useRealTimers())

/**
 * Handlers are attached before the clock moves, so no rejection goes unhandled. A call gives its
 * value, 'done' for none, or its error code. The outcome stands first in the race, so 'still
 * waiting' wins only if the call has not settled.
 */
const outcomeOf = async (call: Promise<unknown>, ms: number) => {
  const outcome = call.then(
    (value) => value ?? 'done',
    (error: DynamicRequestError) => error.code,
  )
  await vi.advanceTimersByTimeAsync(ms)
  return Promise.race([outcome, 'still waiting'])
}

const arrive = () => {
  service.setToken('fresh')
  service.setUser(iris)
}

test('a sign-in counts by its new token, and a prompt that fails later disturbs nobody', async () => {
  let fail = (_: Error) => {}
  service.auth.passkey.signIn.mockReturnValue(new Promise((_, reject) => (fail = reject)))
  setTimeout(arrive, 1000)
  // The token comes after 1000 ms, and 250 ms more leave room for the next look at it.
  expect(await outcomeOf(signInWithPasskey(), 1250)).toBe('done')
  fail(new Error('too late'))
  await vi.advanceTimersByTimeAsync(0)
  // No timer may be left: both the poll and the two-minute limit have to be cleared once the token
  // has won.
  expect(vi.getTimerCount()).toBe(0)
})

test('a sign-in that brings no person at once waits for them', async () => {
  // The prompt succeeds and leaves a token but no person, who appears only after 700 ms.
  service.auth.passkey.signIn.mockImplementation(async () => service.setToken('fresh') as never)
  service.auth.refreshUser.mockImplementation(async () => dynamicClient.auth.authenticatedUser)
  setTimeout(() => service.setUser(iris), 700)
  const signIn = signInWithPasskey()
  expect(await outcomeOf(signIn, 699)).toBe('still waiting')
  expect(await outcomeOf(signIn, 1500)).toBe('done')
})

test.each([
  ['the web app is loaded anew', () => setTimeout(() => service.setLoadState({ status: 'loading' }), 500), 500],
  ['two minutes have passed', () => {}, 120_000],
])('a prompt without an answer fails when %s', async (_, happen, ms) => {
  service.auth.passkey.signIn.mockImplementation(never)
  // Called before the sign-in at the same faked moment, so the 500 ms count from its start.
  happen()
  const signIn = signInWithPasskey()
  // One millisecond before the limit the call must still be open, and the next one has to end it.
  expect(await outcomeOf(signIn, ms - 1)).toBe('still waiting')
  expect(await outcomeOf(signIn, 1)).toBe('passkeyFailed')
  expect(vi.getTimerCount()).toBe(0)
})

test.each([
  [{ code: 'passkey_not_found' }, 'passkeyNotFound', false],
  [new Error('The prompt was cancelled'), 'passkeyCancelled', true],
])('a sign-in refused with %o forgets the device’s passkey only if there is none', async (refusal, code, isKept) => {
  storage.set(OWNER, 'iris')
  service.auth.passkey.signIn.mockRejectedValue(refusal)
  expect(await outcomeOf(signInWithPasskey(), 0)).toBe(code)
  // The marker goes only when the passkey is missing. Somebody who closes the prompt still has
  // theirs.
  expect(storage.has(OWNER)).toBe(isKept)
})

// The bound is strict: 349 ms still counts as missing, 350 ms does not. On Android a cancelled
// prompt is not taken for a missing passkey even after 10 ms, while a plain 'not found' needs no
// timing.
test.each([
  ['passkeyCancelled', 'ios', 349, true],
  ['passkeyCancelled', 'ios', 350, false],
  ['passkeyCancelled', 'android', 10, false],
  ['passkeyNotFound', 'android', 9000, true],
] as const)('%s on %s after %i ms: no passkey here is %s', (code, system, ms, missing) => {
  expect(isMissingPasskey(code, system, ms)).toBe(missing)
})

// The columns are the prompt's behaviour, the person as the server then lists them, and the
// result. A failed prompt is outweighed by a newly listed id, but not by the old one alone. A
// prompt closed by the person stays cancelled whatever is listed.
test.each([
  ['fails but is listed', () => Promise.reject(new Error('odd')), withNewPasskey, withNewPasskey],
  ['fails and is not listed', () => Promise.reject(new Error('odd')), iris, 'passkeyFailed'],
  ['is closed by the person', () => Promise.reject(new Error('cancelled')), withNewPasskey, 'passkeyCancelled'],
  ['never answers but is listed', never, withNewPasskey, withNewPasskey],
  ['succeeds', async () => undefined as never, withNewPasskey, withNewPasskey],
  ['succeeds without leaving a passkey', async () => undefined as never, { userId: 'iris' }, 'passkeyFailed'],
])('a registration that %s', async (_, register, listed, outcome) => {
  service.setToken('token')
  service.setUser(iris)
  service.passkeys.register.mockImplementation(register)
  service.auth.refreshUser.mockResolvedValue(listed)
  // The full two minutes are needed for the prompt that never answers.
  expect(await outcomeOf(registerPasskeyWithVerification(), 120_000)).toEqual(outcome)
  // A text is an error code here, and after an error the device must not be marked.
  expect(storage.get(OWNER)).toBe(typeof outcome === 'string' ? undefined : 'iris')
})

// An address has to be filled in to count as another way in, whereas an account elsewhere counts
// by its format alone.
test.each([
  ['a second passkey', 2, [], true],
  ['an e-mail address', 1, [{ id: '1', format: 'email', email: 'a@b.c' }], true],
  ['an empty address', 1, [{ id: '1', format: 'email', email: '' }], false],
  ['an account elsewhere', 1, [{ id: '1', format: 'oauth' }], true],
  ['nothing else', 1, [{ id: '1', format: 'passkey' }], false],
])('the last passkey and %s', (_, count, verifiedCredentials, removable) => {
  expect(canRemovePasskey({ userId: 'iris', verifiedCredentials }, count)).toBe(removable)
})

// After an error the list decides: 'old' is gone, so the removal counts; it is still there, or the
// list cannot be read, so the error stands.
test.each([
  ['is carried out', async () => undefined as never, [{ id: 'new' }], 'done'],
  ['loses its answer', () => Promise.reject(new Error('Network request failed')), [{ id: 'new' }], 'done'],
  ['is refused', () => Promise.reject({ status: 500 }), [{ id: 'old' }, { id: 'new' }], 'passkeyFailed'],
  ['fails, and so does the list', () => Promise.reject({ status: 500 }), null, 'passkeyFailed'],
])('a removal that %s', async (_, remove, listed, outcome) => {
  storage.set(OWNER, 'iris')
  service.passkeys.delete.mockImplementation(remove)
  service.passkeys.get.mockImplementation(async () => (listed ?? Promise.reject(new Error('odd'))) as never)
  // Reading the person anew fails in every row, which must not undo a removal that worked.
  service.auth.refreshUser.mockRejectedValue(new Error('odd'))
  expect(await outcomeOf(deletePasskey('old'), 0)).toBe(outcome)
  expect(storage.has(OWNER)).toBe(outcome !== 'done')
})
