// @vitest-environment jsdom
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest'
import type { SwapQuoteRequest } from '@/api'
import type { CardRecipient } from '@/features/recipients'
import { startWorld, type RealWorld } from '@/testing/real-world'
import { fakeCard, moved } from './fake-card'
import type { TransferTask } from './task'

/** People confirm a price, and another one is offered. */
let world: RealWorld
let build: typeof import('./build-transfer-task').buildTransferTask
let swap: typeof import('@/features/swap')
let card: CardRecipient

beforeAll(async () => {
  world = await startWorld(6700)
  ;({ buildTransferTask: build } = await import('./build-transfer-task'))
  swap = await import('@/features/swap')
})
afterAll(() => world.close())

beforeEach(async () => {
  await world.begin()
  await world.signIn('ada')
  card = await fakeCard()
  return world.hurry()
})

const readPasscode = async () => '123456'
const of = (fromToken: string, toToken: string, more: Partial<SwapQuoteRequest> = {}): SwapQuoteRequest => ({
  fromToken,
  toToken,
  amount: '10',
  purpose: 'exchange',
  ...more,
})

const exchange = of('EURC', 'USDC')
const ontoCard = of('EURC', 'USDC', { purpose: 'card_funding', deliverToCard: true })
const offCard = of('USDC', 'EURC')

const WAYS: [string, SwapQuoteRequest, () => TransferTask, number[]][] = [
  ['an exchange', exchange, () => async (page) => (await swap.runSwap(exchange, readPasscode, undefined, undefined, page)).outcome, [11, -10, 0]],
  ['onto the card', ontoCard, () => build(card, { amount: '10', currencyId: 'eurc', swap: ontoCard }, { flow: 'card' }, readPasscode)!, [0, -10, 11]],
  [
    'off the card',
    offCard,
    () => build(card, { amount: '10', currencyId: 'usdc', swap: offCard }, { flow: 'cardWithdraw' }, readPasscode, async () => true)!,
    [0, 9, -10],
  ],
]

/** What stood on the page, if the next order offers so much of it. */
async function confirmed(request: SwapQuoteRequest, part: string) {
  const { getSwapQuote } = await import('@/api/swap')
  const { div, toMoney } = await import('@/money')
  return { toAmountMin: toMoney(div((await getSwapQuote(request)).toAmountMin, part)) }
}

test.each(WAYS)('%s: a little less goes through', async (_, request, make, moves) => {
  const page = { confirmed: await confirmed(request, '0.9965') }
  expect(await moved(world, () => make()(page))).toEqual(moves)
  expect(world.count('/swap/prepare')).toBe(1)
})

test.each(WAYS)('%s: more than that is not signed, and the next press pays once, at the new price', async (_, request, make, moves) => {
  const task = make()
  const pay = async () => {
    const error = await task({ confirmed: await confirmed(request, '0.99') }).catch((reason: Error) => reason)
    expect(world.count('/swap/submit')).toBe(0)
    const toAmountMin = swap.changedPrice(error)!
    await expect(task({ confirmed: { toAmountMin } })).resolves.toBe('completed')
  }
  expect(await moved(world, pay)).toEqual(moves)
  expect(world.count('/swap/submit')).toBe(1)
})

test('an estimate knows neither fee nor margin, and may miss them', async () => {
  const estimate = async (part: string) => ({ confirmed: { ...(await confirmed(offCard, part)), isEstimate: true } })
  const [, , make] = WAYS[2]!
  await expect(make()(await estimate('0.985'))).resolves.toBe('completed')
  await expect(make()(await estimate('0.97'))).rejects.toThrow('card_withdraw_incomplete')
})
