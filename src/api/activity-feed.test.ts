import { beforeEach, expect, test, vi } from 'vitest'
import { fiatToHistoryItem, mergeFiatRows, mergeSwapOrders, withKnownRecords, type FiatTransaction, type TransactionHistoryItem } from './activity-feed'
import type { SwapOrder } from './swap'

let warnings: unknown[]
beforeEach(() => {
  warnings = []
  vi.spyOn(console, 'warn').mockImplementation((text) => void warnings.push(text))
})

const row = (id: string, more: Partial<TransactionHistoryItem> = {}): TransactionHistoryItem => {
  return { id, type: 'off_ramp', status: 'completed', amount: '10', token: 'USDC', createdAt: '2025-07-05T14:05:00.000Z', ...more }
}
const bank = (id: string, more: Partial<FiatTransaction> = {}): FiatTransaction => row(id, more as Partial<TransactionHistoryItem>)
const sepa = { rail: 'sepa' }

test('a movement that both lists tell of is one row, with the receipt of whoever has one', () => {
  const plain = row('plain')
  const chain = [row('a'), row('b', { receipt: sepa }), plain]
  const merged = mergeFiatRows(chain, [
    bank('late', { receipt: sepa }),
    bank('a', { receipt: { rail: 'old' } }),
    bank('a', { receipt: sepa }),
    bank('b', { receipt: { rail: 'fp' } }),
    bank('plain'),
    bank('late'),
  ])
  expect(merged.map(({ id, receipt, fiatRail }) => [id, receipt, fiatRail])).toEqual([
    ['a', sepa, true],
    ['b', sepa, true],
    ['plain', undefined, undefined],
    ['late', sepa, true],
    ['late', undefined, undefined],
  ])
  expect(merged[2]).toBe(plain)
})

test.each([
  ['on_ramp', undefined, 'deposit'],
  ['off_ramp', undefined, 'withdrawal'],
  ['on_ramp', sepa, 'on_ramp'],
  ['swap', undefined, 'swap'],
  ['teleport', undefined, 'withdrawal'],
  ['teleport', sepa, 'withdrawal'],
])('a bank movement "%s" with receipt %j is shown as "%s"', (type, receipt, shown) => {
  expect(fiatToHistoryItem(bank('x', { type, receipt }))).toEqual(row('x', { type: shown as never, ...(receipt && { receipt, fiatRail: true }) }))
  expect(warnings).toHaveLength(type === 'teleport' ? 1 : 0)
})

test('an exchange takes its other side and its fee from its order, unless it knows them', () => {
  const order = (transactionId: string | undefined, providerToken: string) => {
    return { transactionId, toToken: 'SOL', toAmount: '0.5', fees: { platformToken: '0.1', providerToken } } as SwapOrder
  }
  const known = row('known', { type: 'swap', metadata: { toToken: 'GOLD', toAmount: '1', fee: '0' } })
  const others = [known, row('off_ramp'), row('lonely', { type: 'swap' })]
  const orders = [order('a', '7'), order('a', '0.05'), order('tiny', '0.000000001'), order('known', '1'), order('off_ramp', '1'), order(undefined, '1')]
  const [a, tiny, ...rest] = mergeSwapOrders([row('a', { type: 'swap' }), row('tiny', { type: 'swap' }), ...others], orders)
  expect(a?.metadata).toEqual({ toToken: 'SOL', toAmount: '0.5', fee: '0.15' })
  expect(tiny?.metadata?.fee).toBe('0.100000001')
  rest.forEach((one, place) => expect(one).toBe(others[place]))
})

test('a movement stays the same record until there is news of it, wherever it stands', () => {
  const merge = (receipt: object, ...ids: string[]) =>
    mergeFiatRows(
      ids.map((id) => row(id)),
      [bank('payout', { receipt }), bank('late'), bank('late', { amount: '7' })],
    )
  const before = merge({ rail: 'sepa' }, 'payout', 'gift')
  const after = withKnownRecords(before, merge({ rail: 'sepa' }, 'deposit', 'payout', 'gift'))
  expect(after.map((record) => before.indexOf(record))).toEqual([-1, 0, 1, 2, 3])
  const [news] = withKnownRecords(after, merge({ rail: 'sepa', fxRate: 1.1 }, 'payout'))
  expect(news).toMatchObject({ receipt: { fxRate: 1.1 } })
})
