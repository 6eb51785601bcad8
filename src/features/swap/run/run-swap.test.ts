// @vitest-environment jsdom
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import type { SwapQuoteRequest } from '@/api'
import { FAILURES, startWorld, UNREAD, type RealWorld } from '@/testing/real-world'

/** Every failure that an exchange can meet is played here, and the money is counted afterwards. */
let world: RealWorld
let runSwap: typeof import('./run-swap').runSwap

beforeAll(async () => {
  world = await startWorld(6200)
  ;({ runSwap } = await import('./run-swap'))
})
afterAll(() => world.close())

const script = (...steps: object[]) => world.control('POST /scripts', { kind: 'exchange', steps })

beforeEach(async () => {
  await world.begin()
  await world.signIn('ada')
  // Nobody waits here for an order that goes its usual way.
  for (let count = 0; count < 4; count += 1) await script({ status: 'completed' })
})

const SUBMIT = '/swap/submit'
const LOST = FAILURES['it is lost itself']
const LOST_ANSWER = FAILURES['its answer is lost']
const count = (step: string) => world.count(`/swap/${step}`)
const euros = (amount = '10'): SwapQuoteRequest => ({ fromToken: 'EURC', toToken: 'SOL', amount, purpose: 'exchange' })
const readPasscode = async () => '123456'
const run = (request = euros()) => runSwap(request, readPasscode)
const completed = expect.objectContaining({ outcome: 'completed' })

/** How many euros have become SOL. */
async function exchanged(): Promise<number> {
  const { EURC = '0', SOL } = await world.holdings('ada')
  const given = 200 - Number(EURC)
  expect(Number(SOL) > 2).toBe(given > 0)
  return given
}

test('both sides move by what the order says, in as many calls as it takes', async () => {
  const stages: string[] = []
  const { orderId, ...result } = await runSwap(euros(), readPasscode, (stage) => stages.push(stage))
  expect(stages).toEqual(['preparing', 'signing', 'submitting', 'confirming'])
  expect(result).toEqual({ outcome: 'completed', toAmountMin: '0.07142508', toAmount: '0.071784', recipient: null })
  expect(world.calls('/swap/').map(({ path }) => path)).toEqual(['/swap/prepare', SUBMIT, `/swap/orders/${orderId}`])
  expect(await world.holdings('ada')).toMatchObject({ EURC: '190', SOL: '2.071784' })
})

test.each(Object.entries(FAILURES))('an exchange is carried out once when %s, whoever runs it again', async (_, failure) => {
  for (const again of [(request: SwapQuoteRequest) => request, () => euros()]) {
    const request = euros()
    await world.during(SUBMIT, failure, () => expect(run(request)).rejects.toThrow())
    await expect(run(again(request))).resolves.toEqual(completed)
  }
  expect(count('prepare')).toBe(2)
  expect(await exchanged()).toBe(20)
})

test('an order that was processed already is under way, and no failure', async () => {
  const request = euros()
  await world.rule({ path: SUBMIT, carryOut: true, status: 400, body: { message: 'This transaction has already been processed' } })
  await expect(run(request)).resolves.toEqual(completed)
  expect(await exchanged()).toBe(10)
})

test('what was lost on the way is sent again as it is, as long as it lives', async () => {
  const request = euros()
  await world.during(SUBMIT, LOST, async () => {
    await expect(run(request)).rejects.toThrow('Network request failed')
    await expect(run(request)).rejects.toThrow('Network request failed')
  })
  await expect(run(request)).resolves.toEqual(completed)
  const orders = world.calls(SUBMIT).map(({ body }) => JSON.stringify(body))
  expect([orders.length, new Set(orders).size, count('prepare')]).toEqual([3, 1, 1])

  await world.during(SUBMIT, LOST, () => expect(run(request)).rejects.toThrow())
  world.later(120_000)
  await expect(run(request)).resolves.toEqual(completed)
  expect(count('prepare')).toBe(3)
  expect(await exchanged()).toBe(20)
})

test('while nobody tells how an order stands, nothing is exchanged anew', async () => {
  const request = euros()
  await world.during(SUBMIT, LOST_ANSWER, () => expect(run(request)).rejects.toThrow())
  await world.during('/swap/orders/*', { status: 500, times: 0 }, () => expect(run(request)).rejects.toMatchObject({ status: 500 }))
  await expect(run(request)).resolves.toEqual(completed)
  expect(await exchanged()).toBe(10)
})

test('what was refused, has failed or has expired is exchanged anew', async () => {
  const request = euros()
  await world.rule({ path: SUBMIT, status: 422, body: { reason: 'simulation_failed' } })
  await expect(run(request)).rejects.toMatchObject({ name: 'ApiError', status: 422 })
  for (const status of ['failed', 'expired']) {
    await world.rule({ path: '/swap/orders/*', body: { status } })
    await expect(run(request)).rejects.toThrow(`swap_${status}`)
  }
  expect(count('prepare')).toBe(3)
  await expect(run(request)).resolves.toEqual(completed)
  expect(count('prepare')).toBe(4)
})

test('another amount and another pair are other exchanges, and on a later day people hear of the first one first', async () => {
  await world.during(SUBMIT, LOST_ANSWER, () => expect(run()).rejects.toThrow())
  await run(euros('11'))
  await run({ ...euros(), toToken: 'GOLD' })
  world.later(300_100)
  await run()
  expect(await exchanged()).toBe(31)
  await run()
  expect(await exchanged()).toBe(41)
})

test('an order that takes long is no failure, and the next exchange is a new one', async () => {
  await world.during('/swap/orders/*', { body: { status: 'processing' }, times: 0 }, async () => {
    const slow = run()
    await vi.waitFor(() => expect(count('orders')).toBe(1))
    world.later(60_000)
    await expect(slow).resolves.toMatchObject({ outcome: 'pending' })
  })
  await expect(run()).resolves.toEqual(completed)
  expect(count('prepare')).toBe(2)
})

test('who has left before the end, and confirms the same again, exchanges once', async () => {
  const request = euros()
  await runSwap(request, readPasscode, undefined, undefined, UNREAD)
  await expect(run()).resolves.toEqual(completed)
  expect(await exchanged()).toBe(10)
  await run(request)
  // Whoever has stayed has seen it.
  await run(request)
  expect(await exchanged()).toBe(30)
})

test('a run that wakes up late exchanges nothing if somebody has begun anew', async () => {
  const goOn = await world.hold('/swap/prepare', { carryOut: true })
  const late = expect(run()).rejects.toThrow('transfer_begun_anew')
  await vi.waitFor(() => expect(count('prepare')).toBe(1))
  await run(euros('11'))
  await goOn()
  await late
  expect(await exchanged()).toBe(11)
})

test('a run never exchanges what belongs to the next person, and leaves them nothing to settle', async () => {
  await world.during(SUBMIT, LOST, () => expect(run(euros('11'))).rejects.toThrow())
  const goOn = await world.hold('/swap/prepare', { carryOut: true })
  const late = expect(run()).rejects.toThrow('has signed out')
  await vi.waitFor(() => expect(count('prepare')).toBe(2))
  await world.signOut()
  await world.signIn('nikos')
  await goOn()
  await late
  expect(count('submit')).toBe(1)
  await run(euros('11'))
  expect(await world.holdings('nikos')).toMatchObject({ EURC: '829' })
})

const fees = (settings: object) => world.control('PUT /network-fees', settings)

test('whoever must pay the fee is asked before anything is signed', async () => {
  await fees({ exchangeSponsored: false })
  const asked: string[] = []
  const answering = (answer: boolean) => async (sol: string) => {
    asked.push(sol)
    return answer
  }
  await expect(run()).rejects.toThrow('swap_user_pays_gas_declined')
  await expect(runSwap(euros(), readPasscode, undefined, answering(false))).rejects.toThrow('swap_user_pays_gas_declined')
  expect(count('submit')).toBe(0)
  await expect(runSwap(euros(), readPasscode, undefined, answering(true))).resolves.toEqual(completed)
  expect(asked).toEqual(['0.00001', '0.00001'])
  expect(await exchanged()).toBe(10)
})

test('nothing is sent without passcode, or without the sponsor’s signature', async () => {
  await expect(runSwap(euros(), async () => '')).rejects.toThrow('swap_passcode_missing')
  expect(count('')).toBe(0)
  await fees({ sponsorSignature: false })
  await expect(run()).rejects.toThrow('swap_sponsor_signature_missing')
  expect(count('submit')).toBe(0)
})
