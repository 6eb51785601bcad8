import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { service } from './fake-wallet-service'
import { resetDynamicUpdateUserChain, updateDynamicUser } from './user-updates'

vi.mock('@/platform/wallet-service', () => import('./fake-wallet-service'))

const rateLimit = { code: 'too_many_requests' }
let sent: unknown[]
let answers: (() => Promise<never>)[]

beforeEach(() => {
  vi.useFakeTimers()
  sent = []
  answers = []
  service.setUser({ userId: 'ada', metadata: { a: 1 } })
  service.auth.updateUser.mockImplementation((async (fields: { metadata?: object }) => {
    sent.push(fields)
    await answers.shift()?.()
    if (fields.metadata) service.setUser({ userId: 'ada', ...fields })
  }) as never)
})
afterEach(() => vi.useRealTimers())

test('updates go one after another, and a failed one stops nobody', async () => {
  answers.push(() => new Promise((_, reject) => setTimeout(() => reject(new Error('no')), 1000)))
  const first = expect(updateDynamicUser({ email: '1' })).rejects.toMatchObject({ code: 'updateUserFailed' })
  const second = updateDynamicUser({ email: '2' })
  await vi.advanceTimersByTimeAsync(999)
  expect(sent).toEqual([{ email: '1' }])
  await vi.advanceTimersByTimeAsync(1)
  await Promise.all([first, second])
  expect(sent).toEqual([{ email: '1' }, { email: '2' }])
})

test('two changes of the metadata keep each other’s keys', async () => {
  const add = (key: string) => updateDynamicUser(({ metadata }) => ({ metadata: { ...metadata, [key]: 1 } }))
  await Promise.all([add('b'), add('c')])
  expect(sent.at(-1)).toEqual({ metadata: { a: 1, b: 1, c: 1 } })
})

test('one too many is tried once more after 1.5 s, and then fails', async () => {
  answers.push(() => Promise.reject(rateLimit), () => Promise.reject(rateLimit))
  const update = expect(updateDynamicUser({ email: '1' })).rejects.toMatchObject({ code: 'rateLimited' })
  await vi.advanceTimersByTimeAsync(1499)
  expect(sent).toHaveLength(1)
  await vi.advanceTimersByTimeAsync(1)
  await update
  expect(sent).toHaveLength(2)
})

test('after a reset the next update waits for nobody', async () => {
  answers.push(() => new Promise(() => {}))
  void updateDynamicUser({ email: '1' })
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
  await vi.advanceTimersByTimeAsync(5_000)
  expect(sent).toHaveLength(2)
  await vi.advanceTimersByTimeAsync(5_001)
  expect(sent).toHaveLength(3)
})
