/*
 * Checks the queue of user updates and the confirmation by code against a fake service, with fake
 * timers in place of real waiting. Each request is recorded in one list as it is sent, and its
 * outcome is taken from a second list, so a test can tell what was under way at a given
 * millisecond. The queue and the last contact live in the tested module and carry over from one
 * test to the next.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { service } from './fake-wallet-service'
import { resetDynamicUpdateUserChain, updateDynamicUser, verifyUserUpdateOtp } from './user-updates'

vi.mock('@/platform/wallet-service', () => import('./fake-wallet-service'))

const rateLimit = { code: 'too_many_requests' }
let sent: unknown[]
let answers: (() => Promise<never>)[]

beforeEach(() => {
  vi.useFakeTimers()
  sent = []
  answers = []
  service.setUser({ userId: 'ada', metadata: { a: 1 } })
  // A request is recorded before its answer, so one that hangs counts as sent. With no answer
  // queued it succeeds. Metadata is stored only after success and replaces the old as a whole, so
  // keys missing from the request are lost.
  service.auth.updateUser.mockImplementation((async (fields: { metadata?: object }) => {
    sent.push(fields)
    await answers.shift()?.()
    if (fields.metadata) service.setUser({ userId: 'ada', ...fields })
  }) as never)
})
afterEach(() => vi.useRealTimers())

test('updates go one after another, and a failed one stops nobody', async () => {
  answers.push(() => new Promise((_, reject) => setTimeout(() => reject(new Error('no')), 1000)))
  // The expectation is attached before time moves, so the rejection finds a handler when it comes.
  const first = expect(updateDynamicUser({ email: '1' })).rejects.toMatchObject({ code: 'updateUserFailed' })
  const second = updateDynamicUser({ email: '2' })
  await vi.advanceTimersByTimeAsync(999)
  expect(sent).toEqual([{ email: '1' }])
  await vi.advanceTimersByTimeAsync(1)
  await Promise.all([first, second])
  expect(sent).toEqual([{ email: '1' }, { email: '2' }])
})

test('two changes of the metadata keep each other’s keys', async () => {
  // The function runs when its turn comes, so the second change sees b in the record. Worked out
  // at the time of the call, it would send only a and c.
  const add = (key: string) => updateDynamicUser(({ metadata }) => ({ metadata: { ...metadata, [key]: 1 } }))
  await Promise.all([add('b'), add('c')])
  expect(sent.at(-1)).toEqual({ metadata: { a: 1, b: 1, c: 1 } })
})

test('one too many is tried once more after 1.5 s, and then fails', async () => {
  // Two refusals are needed: with one, the second try would find no queued answer and succeed.
  answers.push(
    () => Promise.reject(rateLimit),
    () => Promise.reject(rateLimit),
  )
  const update = expect(updateDynamicUser({ email: '1' })).rejects.toMatchObject({ code: 'rateLimited' })
  await vi.advanceTimersByTimeAsync(1499)
  expect(sent).toHaveLength(1)
  await vi.advanceTimersByTimeAsync(1)
  await update
  expect(sent).toHaveLength(2)
})

test.each([
  [{ email: 'bob@ulvera.example' }, 'emailTaken'],
  [{ phoneNumber: '2079460018', country: 'GB' }, 'phoneTaken'],
])('%o of another account is refused as what it is', async (fields, code) => {
  // The refusal is the same for both, so the expected code can only come from the field that was
  // sent.
  answers.push(() => Promise.reject({ status: 409, code: 'custom_field_not_unique' }))
  await expect(updateDynamicUser(fields)).rejects.toMatchObject({ code, status: 409, operation: 'updateUser' })
})

test('after a reset the next update waits for nobody', async () => {
  answers.push(() => new Promise(() => {}))
  void updateDynamicUser({ email: '1' })
  // Lets the first update reach the service and hang there before the chain is reset.
  await vi.advanceTimersByTimeAsync(0)
  resetDynamicUpdateUserChain()
  await updateDynamicUser({ email: '2' })
  expect(sent).toHaveLength(2)
})

test('an update that never ends holds up the others for a minute, and they still go one after another', async () => {
  const second = () => new Promise<never>((resolve) => setTimeout(resolve as () => void, 10_000))
  answers.push(() => new Promise(() => {}), second)
  ;['1', '2', '3'].forEach((email) => void updateDynamicUser({ email }))
  await vi.advanceTimersByTimeAsync(59_999)
  expect(sent).toHaveLength(1)
  // The second update left at 60,000 ms and takes 10,000, so at 64,999 the third still waits.
  await vi.advanceTimersByTimeAsync(5_000)
  expect(sent).toHaveLength(2)
  // 59,999 + 5,000 + 5,001 = 70,000, the very moment the second one ends.
  await vi.advanceTimersByTimeAsync(5_001)
  expect(sent).toHaveLength(3)
})

const mail = { id: 'c', format: 'email', email: 'new@ulvera.example' } as const
const phone = { id: 'c', format: 'phoneNumber', phoneNumber: '2079460018' } as const

test.each([
  ['was taken although its answer was lost', { email: 'New@ulvera.example' }, mail, true],
  ['was taken for a number', { phoneNumber: '2079460018', country: 'GB' }, phone, true],
  ['is wrong', { email: 'other@ulvera.example' }, mail, false],
  ['is wrong for the same digits in another country', { phoneNumber: '2079460018', country: 'US' }, phone, false],
])('a code that %s', async (_, contact, credential, isTaken) => {
  // Sets the contact that the record is compared with once the code's answer is lost.
  await updateDynamicUser(contact)
  // The record gains the credential and the call still throws, as when only the answer is lost.
  // Case is ignored, so "gb" matches "GB" and "New@" matches "new@", while "US" leaves the same
  // digits unconfirmed.
  service.auth.verifyUserUpdateOtp.mockImplementationOnce((async () => {
    service.setUser({ userId: 'ada', country: 'gb', verifiedCredentials: [credential] })
    throw new Error('no answer')
  }) as never)
  const verified = verifyUserUpdateOtp('123456').then(
    () => true,
    () => false,
  )
  expect(await verified).toBe(isTaken)
})
