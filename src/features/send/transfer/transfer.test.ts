// @vitest-environment jsdom
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import type { CryptoWalletRecipient, FriendRecipient, SendRecipient } from '@/features/recipients'
import { FAILURES, startWorld, UNREAD, type RealWorld } from '@/testing/real-world'
import type { SendAmountDraft } from '../session'

/** Every failure that a payment can meet is played here, and the money is counted afterwards. */
let world: RealWorld
let send: typeof import('./build-transfer-task')

beforeAll(async () => {
  world = await startWorld(5600)
  send = await import('./build-transfer-task')
})
afterAll(() => world.close())

beforeEach(async () => {
  await world.begin()
  await world.signIn('ada')
  // Nobody waits here for a transfer that goes its usual way.
  for (let count = 0; count < 4; count += 1) await world.control('POST /scripts', { kind: 'transfer', steps: [{ status: 'completed' }] })
})

const bob = { kind: 'friend', id: 'bob', tag: '@bob_2' } as FriendRecipient
const address = (text: string) => ({ kind: 'cryptoWallet', id: text, address: text }) as CryptoWalletRecipient
const readPasscode = async () => '123456'

const taskFor = (recipient: SendRecipient, draft: Partial<SendAmountDraft> = {}, passcode = readPasscode) =>
  send.buildTransferTask(recipient, { amount: '5', currencyId: 'usdc', ...draft }, { flow: 'contactCrypto' }, passcode)!
const payBob = (amount = '5', passcode = readPasscode) => taskFor(bob, { amount }, passcode)

const SUBMIT = '/transfers/submit'
const LOST = FAILURES['it is lost itself']
const LOST_ANSWER = FAILURES['its answer is lost']
const count = (step: string) => world.count(`/transfers/${step}`)

/** Runs a payment to bob that nobody hears the end of. */
async function payUnheard(failure: object, task = payBob()) {
  await world.during(SUBMIT, failure, () => expect(task()).rejects.toThrow('Network request failed'))
  return task
}

test('a friend is paid by the tag, in as many calls as it takes', async () => {
  await expect(payBob()()).resolves.toBe('completed')
  expect(world.calls('/transfers/').map(({ path }) => path.split('/')[2])).toEqual(['resolve', 'prepare', 'submit', 'status'])
  expect(await world.holdings('bob')).toEqual({ USDC: '5' })
})

test.each(Object.entries(FAILURES))('a submit pays once when %s, whoever runs it again', async (_, failure) => {
  for (const again of [(task: ReturnType<typeof payBob>) => task, () => payBob()]) {
    const task = payBob()
    await world.during(SUBMIT, failure, async () => {
      await expect(task()).rejects.toThrow()
      await expect(task()).rejects.toThrow()
    })
    await expect(again(task)()).resolves.toBe('completed')
  }
  expect(count('prepare')).toBe(2)
  expect(await world.holdings('bob')).toEqual({ USDC: '10' })
})

test('a submit that was lost for good gives way to a new one', async () => {
  const task = await payUnheard(LOST)
  world.later(120_100)
  await expect(task()).resolves.toBe('completed')
  expect([count('prepare'), count('submit')]).toEqual([2, 3])
  expect(await world.holdings('bob')).toEqual({ USDC: '5' })
})

test('the chain tells what nobody else does, and while it is silent nothing is paid anew', async () => {
  const task = await payUnheard(LOST_ANSWER)
  world.later(120_100)
  await world.during(SUBMIT, LOST_ANSWER, async () => {
    await world.control('PUT /chain', { reachable: false })
    await expect(task()).rejects.toThrow('Network request failed')
    await world.control('PUT /chain', { reachable: true })
    await expect(task()).resolves.toBe('completed')
  })
  expect(count('prepare')).toBe(1)
  expect(await world.holdings('bob')).toEqual({ USDC: '5' })
})

test('another amount sends people to their activity once, and is paid then', async () => {
  await payUnheard(LOST_ANSWER)
  const six = payBob('6')
  await expect(six()).rejects.toThrow('transfer_already_submitted')
  expect([count('prepare'), count('submit')]).toEqual([1, 1])
  await expect(six()).resolves.toBe('completed')
  expect(await world.holdings('bob')).toEqual({ USDC: '11' })
})

test('another amount waits as long as the first may still arrive', async () => {
  await payUnheard(LOST)
  const six = payBob('6')
  await expect(six()).rejects.toThrow('Network request failed')
  world.later(120_100)
  await expect(six()).resolves.toBe('completed')
  expect(await world.holdings('bob')).toEqual({ USDC: '6' })
})

test('somebody else is paid at once, and on a later day people hear of the first payment first', async () => {
  await payUnheard(LOST_ANSWER)
  await taskFor({ ...bob, tag: '@hana' })()
  world.later(300_100)
  await payBob()()
  expect(await world.holdings('bob')).toEqual({ USDC: '5' })
  await payBob()()
  expect(await world.holdings('bob')).toEqual({ USDC: '10' })
  expect(await world.holdings('hana')).toEqual({ USDC: '5' })
})

test('one person is the same by tag and by address', async () => {
  const { wallet } = await world.control<{ wallet: { address: string } }>('GET /people/bob')
  const ways = [bob, { ...bob, tag: undefined, address: wallet.address }, address(wallet.address)]
  for (const [first, second] of [
    [0, 1],
    [1, 0],
    [0, 2],
  ] as const) {
    await payUnheard(LOST_ANSWER, taskFor(ways[first]!))
    await expect(taskFor(ways[second]!)()).resolves.toBe('completed')
  }
  expect(count('prepare')).toBe(3)
  expect(await world.holdings('bob')).toEqual({ USDC: '15' })
})

test('what was refused, or failed in the end, is paid anew', async () => {
  const task = payBob()
  await world.rule({ path: SUBMIT, status: 400, body: { message: 'Blockhash not found' } })
  await expect(task()).rejects.toMatchObject({ name: 'ApiError', status: 400 })
  await world.rule({ path: '/transfers/status/*', body: { status: 'refunded', confirmed: false, error: 'Not today.' } })
  await expect(task()).rejects.toMatchObject({ name: 'TransferFailedError', message: 'Not today.' })
  await expect(task()).resolves.toBe('completed')
  expect(count('prepare')).toBe(3)
})

test('a run that wakes up late pays nothing if somebody has begun anew, and finds what that has paid', async () => {
  const goOn = await world.hold('/transfers/resolve')
  const ended = expect(payBob()()).resolves.toBe('completed')
  await vi.waitFor(() => expect(count('resolve')).toBe(1))
  await expect(payBob()()).resolves.toBe('completed')
  await goOn()
  await ended
  expect(await world.holdings('bob')).toEqual({ USDC: '5' })
})

test('so does one if they have begun anew by the address, and have been paid already', async () => {
  const { wallet } = await world.control<{ wallet: { address: string } }>('GET /people/bob')
  const goOn = await world.hold('/transfers/resolve')
  const ended = expect(payBob()()).resolves.toBe('completed')
  await vi.waitFor(() => expect(count('resolve')).toBe(1))
  await expect(taskFor(address(wallet.address))()).resolves.toBe('completed')
  await goOn()
  await ended
  expect(await world.holdings('bob')).toEqual({ USDC: '5' })
})

test('a run never pays from the wallet of the next person', async () => {
  const goOn = await world.hold('/transfers/resolve', { carryOut: true })
  const late = taskFor({ ...bob, tag: '@hana' })()
  const ended = expect(late).rejects.toThrow('has signed out')
  await vi.waitFor(() => expect(count('resolve')).toBe(1))
  await world.signOut()
  await world.signIn('nikos')
  await goOn()
  await ended
  expect(count('prepare')).toBe(0)
  expect(await world.holdings('nikos')).toMatchObject({ USDC: '5' })
})

test('pressed twice, it runs once; done, it pays anew', async () => {
  const task = payBob()
  expect(task()).toBe(task())
  await task()
  await task()
  expect(await world.holdings('bob')).toEqual({ USDC: '10' })
})

test('who has left before the end, and sends the same again, pays once', async () => {
  const task = payBob()
  await task(UNREAD)
  await payBob()()
  expect(await world.holdings('bob')).toEqual({ USDC: '5' })
  // Whoever has stayed has seen it.
  await task()
  expect(await world.holdings('bob')).toEqual({ USDC: '10' })
})

test('what was taken once is under way, whatever is said of a copy', async () => {
  await payBob()(UNREAD)
  await world.rule({ path: SUBMIT, status: 400, body: { message: 'Blockhash not found' } })
  await expect(payBob()()).resolves.toBe('completed')
  expect(await world.holdings('bob')).toEqual({ USDC: '5' })
})

test('while nobody has heard of the first copy, a refused second one tells nothing', async () => {
  const goOn = await world.hold(SUBMIT, { drop: true })
  const first = expect(payBob()()).rejects.toThrow('Network request failed')
  await vi.waitFor(() => expect(count('submit')).toBe(1))
  await world.rule({ path: SUBMIT, status: 400, body: { message: 'Blockhash not found' } })
  await expect(payBob()()).rejects.toMatchObject({ name: 'ApiError', status: 400 })
  await goOn()
  await first
  await expect(payBob()()).resolves.toBe('completed')
  expect(count('prepare')).toBe(1)
})

test('nor does a refused first one, once the second was taken', async () => {
  const goOn = await world.hold(SUBMIT, { status: 400, body: { message: 'Blockhash not found' } })
  const first = payBob()()
  await vi.waitFor(() => expect(count('submit')).toBe(1))
  await expect(payBob()()).resolves.toBe('completed')
  await goOn()
  await expect(first).resolves.toBe('completed')
  expect(await world.holdings('bob')).toEqual({ USDC: '5' })
})

test('whoever sets the clock forward does not pay twice, and whoever sets it back still pays', async () => {
  const task = await payUnheard(LOST)
  await world.setClock(600_000)
  await world.during(SUBMIT, { status: 400, body: { message: 'Blockhash not found' }, times: 0 }, () => expect(task()).rejects.toThrow('Network request failed'))
  expect(count('prepare')).toBe(1)
  await task()
  await world.setClock(0)
  await payBob()()
  expect(await world.holdings('bob')).toEqual({ USDC: '10' })
})

test('a phone that has slept through the whole time reads once more before it gives up', async () => {
  const statusOf = (answer: object) => world.rule({ path: '/transfers/status/*', body: { confirmed: false, ...answer } })
  await statusOf({ status: 'pending' })
  const slept = payBob()()
  await vi.waitFor(() => expect(count('status')).toBe(1))
  world.later(300_000)
  await expect(slept).resolves.toBe('completed')

  const goOn = await world.hold('/transfers/status/*', { body: { status: 'pending', confirmed: false } })
  const sleptMeanwhile = payBob()()
  await vi.waitFor(() => expect(count('status')).toBe(3))
  world.later(300_000)
  await goOn()
  await expect(sleptMeanwhile).resolves.toBe('completed')

  await world.rule({ path: '/transfers/status/*', status: 500, times: 0 })
  const unread = payBob('6')()
  await vi.waitFor(() => expect(count('status')).toBe(5))
  world.later(60_000)
  await expect(unread).resolves.toBe('pending')
  expect(count('status')).toBe(6)
})

test('a memo goes to addresses over the chain, to friends by the backend alone, and not at full length', async () => {
  const { wallet } = await world.control<{ wallet: { address: string } }>('GET /people/hana')
  const memo = 'a'.repeat(250)
  for (const recipient of [bob, address(wallet.address)]) await taskFor(recipient, { memo })()
  const sent = (path: string) => world.calls(path).map(({ body }) => body as Record<string, string>)
  expect(sent('/transfers/prepare').map((request) => request.memo)).toEqual([memo.slice(50), memo.slice(50)])
  const transactions = sent(SUBMIT).map(({ serializedTransaction }) => Buffer.from(serializedTransaction!, 'base64').toString())
  expect(transactions.map((text) => text.includes(memo.slice(50)))).toEqual([false, true])
})

test('SOL is sent whole, or leaves what an account must keep', async () => {
  await world.control('PATCH /people/ada', { balances: { SOL: '0.5' } })
  await expect(taskFor(bob, { currencyId: 'sol', amount: '0.4999' })()).rejects.toMatchObject({ reason: 'leavesDust', rentSol: '0.00089088' })
  expect(count('submit')).toBe(0)
  await expect(taskFor(bob, { currencyId: 'sol', amount: '0.5' })()).resolves.toBe('completed')
  expect(await world.holdings('bob')).toEqual({ SOL: '0.5' })
})

test('nothing is sent without passcode, and what cannot be sent makes no task', async () => {
  await expect(taskFor(bob, {}, async () => '')()).rejects.toThrow('passcode_unavailable')
  expect(count('')).toBe(0)
  const unsendable: [Partial<FriendRecipient>, Partial<SendAmountDraft>][] = [
    [{ tag: undefined }, {}],
    [{}, { amount: '0.0000001' }],
    [{}, { currencyId: 'plume', entryMode: 'fiat', amount: '0.000001' }],
    [{}, { currencyId: 'pebble', entryMode: 'fiat' }],
    [{}, { currencyId: 'btc' }],
  ]
  for (const [recipient, draft] of unsendable) expect(taskFor({ ...bob, ...recipient }, draft)).toBeUndefined()
})
