// @vitest-environment jsdom
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import type { SwapQuoteRequest } from '@/api'
import type { CardRecipient } from '@/features/recipients'
import { FAILURES, startWorld, UNREAD, type RealWorld } from '@/testing/real-world'
import { fakeCard, moved } from './fake-card'

/** Card payments with an exchange in them: each step fails in every way, and the money is counted on both sides. */
let world: RealWorld
let send: typeof import('./build-transfer-task')
let card: CardRecipient

beforeAll(async () => {
  world = await startWorld(5900)
  send = await import('./build-transfer-task')
})
afterAll(() => world.close())

beforeEach(async () => {
  await world.begin()
  await world.signIn('ada')
  card = await fakeCard()
  for (let count = 0; count < 4; count += 1) await world.control('POST /scripts', { kind: 'transfer', steps: [{ status: 'completed' }] })
})

/** Time goes by faster here, since each payment waits for the chain several times. */
beforeEach(() => world.hurry())

type Draft = Parameters<typeof send.buildTransferTask>[1]
const readPasscode = async () => '123456'
const taskFor = (flow: 'card' | 'cardWithdraw', draft: Draft, passcode = readPasscode) => send.buildTransferTask(card, draft, { flow }, passcode, async () => true)!

const offCard = (toToken = 'EURC', amount = '7') =>
  taskFor('cardWithdraw', { amount, currencyId: 'usdc', swap: { fromToken: 'USDC', toToken, amount, purpose: 'exchange' } })
const euros = (amount: string): SwapQuoteRequest => ({ fromToken: 'EURC', toToken: 'USDC', amount, purpose: 'card_funding' })
const ontoCard = (amount = '10', passcode = readPasscode) => taskFor('card', { amount, currencyId: 'eurc', swap: { ...euros(amount), deliverToCard: true } }, passcode)
/** Some exchanges leave the dollars in the wallet, and the app sends them on. */
const byWallet = (amount = '10') => taskFor('card', { amount, currencyId: 'eurc', swap: euros(amount) })

const OFF_CARD = [0, 6, -7]
const ONTO_CARD = [0, -10, 11]
const WITHDRAW = '/cards/collateral/withdraw/submit'

test.each(
  [
    ['off the card', offCard, WITHDRAW, OFF_CARD],
    ['off the card', offCard, '/swap/submit', OFF_CARD],
    ['onto the card', ontoCard, '/swap/submit', ONTO_CARD],
    ['onto the card by the wallet', byWallet, '/swap/submit', ONTO_CARD],
    ['onto the card by the wallet', byWallet, '/transfers/submit', ONTO_CARD],
  ].flatMap(([way, make, path, result]) => [
    [way, path, 'its answer is lost', FAILURES['its answer is lost'], make, result],
    [way, path, 'it is refused', { status: 422, body: { message: 'Not now.' }, times: 0 }, make, result],
  ]) as [string, string, string, object, typeof offCard, number[]][],
)('money goes %s once when of %s %s, whoever runs it again', async (_, path, _end, failure, make, result) => {
  for (const again of [(task: ReturnType<typeof make>) => task, () => make()]) {
    const task = make()
    const pay = async () => {
      await world.during(path, failure, () => expect(task()).rejects.toThrow())
      await world.control('PUT /clock', { advanceMs: 2000 })
      await expect(again(task)()).resolves.toBe('completed')
    }
    expect(await moved(world, pay)).toEqual(result)
  }
})

const ORDER = '/swap/orders/*'
const UNDER_WAY = { body: { status: 'processing' }, times: 0 }
const orders = () => world.count('/swap/prepare')

/** Nobody hears the end of the exchange while the run lasts. */
async function untilTimeIsUp(task: ReturnType<typeof offCard>): Promise<unknown> {
  const reads = world.count('/swap/orders/')
  const ended = task().catch((error: Error) => error.message)
  await vi.waitFor(() => expect(world.count('/swap/orders/')).toBeGreaterThan(reads), 20_000)
  world.later(60_000)
  return ended
}

test.each([
  ['off the card', offCard, 'card_withdraw_swap_pending', OFF_CARD],
  ['onto the card', ontoCard, 'card_topup_swap_pending', ONTO_CARD],
  ['onto the card by the wallet', byWallet, 'card_topup_swap_pending', ONTO_CARD],
] as const)('an exchange that hangs on the way %s is not begun twice, and while nobody tells how it stands it can be tried again', async (_, make, code, result) => {
  const pay = async () => {
    await world.during(ORDER, UNDER_WAY, async () => {
      expect(await untilTimeIsUp(make())).toBe(code)
      await expect(make()(UNREAD)).rejects.toThrow(code)
    })
    await world.during(ORDER, { status: 500, times: 0 }, () => expect(make()(UNREAD)).rejects.toThrow(code))
    await expect(make()()).resolves.toBe('completed')
  }
  expect(await moved(world, pay)).toEqual(result)
  expect(orders()).toBe(1)
})

test('an exchange that hangs holds up another amount once, and no longer', async () => {
  await world.control('POST /scripts', { kind: 'exchange', steps: [{ status: 'completed', afterMs: 600_000 }] })
  const other = ontoCard('20')
  const pay = async () => {
    await untilTimeIsUp(ontoCard())
    await expect(other()).rejects.toThrow('transfer_already_submitted')
    expect(orders()).toBe(1)
    await expect(other()).resolves.toBe('completed')
    expect((await world.holdings('ada')).EURC).toBe('180')
    await world.control('PUT /clock', { advanceMs: 600_000 })
  }
  expect(await moved(world, pay)).toEqual([0, -30, 32])
})

test('dollars that were taken off for euros can become something else, and are not taken off again', async () => {
  const pay = async () => {
    await world.during('/swap/prepare', { status: 422, times: 0 }, () => expect(offCard()()).rejects.toThrow('card_withdraw_incomplete'))
    await expect(offCard('SOL')()).resolves.toBe('completed')
  }
  expect(await moved(world, pay)).toEqual([0, 0, -7])
  expect(await moved(world, () => offCard()())).toEqual(OFF_CARD)
})

test('an end that nobody has seen is told once, and the next payment is a new one', async () => {
  const pay = async () => {
    await ontoCard()(UNREAD)
    await ontoCard()()
    expect(orders()).toBe(1)
    await ontoCard()()
  }
  await pay()
  expect(orders()).toBe(2)
})

test('what stopped halfway is finished at any time, by its own task or a new one', async () => {
  const stopHalfway = async () => {
    const task = offCard()
    await world.during('/swap/prepare', { status: 422, times: 0 }, () => expect(task()).rejects.toThrow('card_withdraw_incomplete'))
    world.later(300_100)
    return task
  }
  expect(await moved(world, async () => (await stopHalfway())())).toEqual(OFF_CARD)
  const finishAnew = async () => {
    await stopHalfway()
    await offCard()()
  }
  expect(await moved(world, finishAnew)).toEqual(OFF_CARD)
})

test('a late run of somebody who has left does not make them take the dollars off again', async () => {
  const readsStatus = () => world.requestLog().filter(({ path }) => path === '/getSignatureStatuses').length
  const pay = async () => {
    await world.control('PUT /chain', { confirm: 'no' })
    const left = taskFor('cardWithdraw', { amount: '7', currencyId: 'usdc' })(UNREAD)
    await vi.waitFor(() => expect(readsStatus()).toBeGreaterThan(0))
    // It waits for its block, and misses it.
    await world.control('PUT /clock', { advanceMs: 5000 })
    await world.control('PUT /chain', { skipBlocks: 151, confirm: 'yes' })
    const task = offCard()
    await world.during('/swap/prepare', { status: 422, times: 0 }, () => expect(task()).rejects.toThrow('card_withdraw_incomplete'))
    world.later(60_000)
    await expect(left).resolves.toBe('pending')
    await expect(task()).resolves.toBe('completed')
  }
  expect(await moved(world, pay)).toEqual(OFF_CARD)
})
