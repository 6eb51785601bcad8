// @vitest-environment jsdom
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import type { CardRecipient } from '@/features/recipients'
import { translate as t } from '@/i18n'
import { FAILURES, startWorld, type RealWorld } from '@/testing/real-world'
import { fakeCard } from './fake-card'

let world: RealWorld
let send: typeof import('./build-transfer-task') & typeof import('./card-failures')
let api: typeof import('@/api')

beforeAll(async () => {
  world = await startWorld(5800)
  send = { ...(await import('./build-transfer-task')), ...(await import('./card-failures')) }
  api = await import('@/api')
})
afterAll(() => world.close())

let card: CardRecipient
beforeEach(async () => {
  await world.begin()
  await world.signIn('ada')
  card = await fakeCard()
})

const offCard = (amount: string, paysGas = async () => true) =>
  send.buildTransferTask(card, { amount, currencyId: 'usdc' }, { flow: 'cardWithdraw' }, async () => '123456', paysGas)!
const ontoCard = (amount: string) => send.buildTransferTask(card, { amount, currencyId: 'usdc' }, { flow: 'card' }, async () => '123456')!
const onCard = async () => {
  const { getCardCollateral } = await import('@/api/cards')
  await world.control('PUT /clock', { advanceMs: 40_000 })
  return (await getCardCollateral()).tokens.find(({ symbol }) => symbol === 'USDC')?.balance
}

test.each(Object.entries(FAILURES))('money leaves the card once when %s, whoever runs it again', async (_, failure) => {
  const before = Number(await onCard())
  const task = offCard('7')
  await world.during('/cards/collateral/withdraw/submit', failure, () => expect(task()).rejects.toThrow())
  await world.control('PUT /clock', { advanceMs: 2000 })
  await expect(offCard('7')()).resolves.toBe('completed')
  expect([(await world.holdings('ada')).USDC, Number(await onCard())]).toEqual(['1257.5', before - 7])
})

test('a withdrawal that the chain may still leave out has not arrived', async () => {
  const status = { slot: 1, confirmations: 0, err: null, confirmationStatus: 'processed' }
  const answer = { path: '/getSignatureStatuses', body: { jsonrpc: '2.0', id: '1', result: { context: { slot: 1 }, value: [status] } } }
  await world.rule({ ...answer, times: 0 })
  const outcome = offCard('7')()
  await vi.waitFor(() => expect(world.requestLog().some(({ path }) => path === answer.path)).toBe(true))
  world.later(60_000)
  await expect(outcome).resolves.toBe('pending')
})

test('while a withdrawal may still arrive, no other one is prepared', async () => {
  await world.control('PUT /chain', { confirm: 'no' })
  await world.during('/cards/collateral/withdraw/submit', FAILURES['its answer is lost'], () => expect(offCard('7')()).rejects.toThrow())
  await world.control('PUT /clock', { advanceMs: 5000 })
  await expect(offCard('8')()).rejects.toThrow()
  expect(world.count('/withdraw/prepare')).toBe(1)
  await world.control('PUT /chain', { skipBlocks: 151, confirm: 'yes' })
  await expect(offCard('8')()).resolves.toBe('completed')
  expect((await world.holdings('ada')).USDC).toBe('1258.5')
})

test('a withdrawal that lands while the chain is being asked is not taken for lost', async () => {
  await world.control('PUT /chain', { confirm: 'no' })
  await world.during('/cards/collateral/withdraw/submit', FAILURES['its answer is lost'], () => expect(offCard('7')()).rejects.toThrow())
  const goOn = await world.hold('/getBlockHeight')
  const other = expect(offCard('8')()).rejects.toThrow('transfer_already_submitted')
  await vi.waitFor(() => expect(world.requestLog().some(({ path }) => path === '/getBlockHeight')).toBe(true))
  await world.control('PUT /chain', { confirm: 'yes' })
  await world.control('PUT /clock', { advanceMs: 5000 })
  await world.control('PUT /chain', { skipBlocks: 151 })
  await goOn()
  await other
  expect(world.count('/withdraw/prepare')).toBe(1)
})

test('a top-up whose answer is lost reaches the card once', async () => {
  const before = Number(await onCard())
  const task = ontoCard('20')
  await world.during('/transfers/submit', FAILURES['its answer is lost'], () => expect(task()).rejects.toThrow())
  await expect(task()).resolves.toBe('completed')
  expect([(await world.holdings('ada')).USDC, Number(await onCard())]).toEqual(['1230.5', before + 20])
})

test('nobody is asked to pay the fee of whoever was there before', async () => {
  await world.control('PUT /network-fees', { cardWithdrawalSponsored: false })
  const goOn = await world.hold('/cards/collateral/withdraw/prepare', { carryOut: true })
  const paysGas = vi.fn(async () => true)
  const late = expect(offCard('7', paysGas)()).rejects.toThrow('has signed out')
  await vi.waitFor(() => expect(world.count('/withdraw/prepare')).toBe(1))
  await world.signOut()
  await world.signIn('nikos')
  await goOn()
  await late
  expect(paysGas).not.toHaveBeenCalled()
})

test.each([
  [61, 'Try again in 2 min.'],
  [60, 'Try again in 1 min.'],
])('a card that needs %i s more says so in minutes', (retryAfterSeconds, text) => {
  expect(send.resolveCardWithdrawErrorMessage(new api.ApiError(429, '', { retryAfterSeconds }), t)).toContain(text)
})

test('what still backs the card cannot be taken off, and only a half-done payment is finished by another try', () => {
  expect(send.resolveCardWithdrawErrorMessage(new api.ApiError(400, 'Exceeds SpendingPower', null), t)).toContain('still backing')
  expect(['card_topup_incomplete', 'passcode_unavailable'].map((code) => send.isResumable(new Error(code)))).toEqual([true, false])
})
