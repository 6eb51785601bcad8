// @vitest-environment jsdom
import { renderHook } from '@testing-library/react'
import { beforeEach, expect, test, vi } from 'vitest'
import { ApiError, supportedTokenToOption } from '@/api'
import { startBackend } from '@/api/client/fake-backend'
import { inCache } from '@/testing/in-cache'
import { pass } from '@/testing/waiting'
import { useSwapSessionStore } from '../session'
import { chooseAsset, filledPair, useSwapPair } from './use-pair'

vi.mock('@/api/client/http', async () => (await import('@/api/client/fake-backend')).http)

const held = (symbol: string, balance = '0') => ({ ...supportedTokenToOption({ symbol, name: symbol, decimals: 9 }), balance })
const assets = [held('SOL', '2'), held('USDC', '100'), held('EURC'), held('GOLD')]
const none = { fromId: null, toId: null, lastToId: null }

test.each([
  ['at first the own money buys gold', none, ['usdc', 'gold']],
  ['or what was bought last', { ...none, lastToId: 'eurc' }, ['usdc', 'eurc']],
  ['what is chosen stays, and only the gap is filled', { ...none, fromId: 'gold' }, ['gold', 'sol']],
  ['a gap never gets what the other side has', { ...none, toId: 'usdc' }, ['eurc', 'usdc']],
  ['an asset that is gone leaves a gap', { ...none, fromId: 'dust', toId: 'sol' }, ['usdc', 'sol']],
])('%s', (_, chosen, ids) => {
  const pair = filledPair(assets, chosen, 'USD')
  expect([pair?.from.id, pair?.to.id]).toEqual(ids)
})

beforeEach(() => useSwapSessionStore.setState({ fromId: 'usdc', toId: 'sol', lastToId: 'sol' }))

test.each([
  ['from', 'gold', ['gold', 'sol']],
  ['from', 'sol', ['sol', 'usdc']],
  ['to', 'usdc', ['sol', 'usdc']],
  ['to', 'sol', ['usdc', 'sol']],
] as const)('choosing "%s" %s', (side, id, ids) => {
  chooseAsset(side, id)
  const { fromId, toId, lastToId } = useSwapSessionStore.getState()
  expect([fromId, toId]).toEqual(ids)
  expect(lastToId).toBe(toId)
})

test('the exchange stays on show while a list of tokens that cannot be read is asked for again', async () => {
  vi.useFakeTimers()
  const balances = ['USDC', 'SOL'].map((token) => ({ token, amount: '5000000', decimals: 6 }))
  const refusal = () => new Promise((resolve) => setTimeout(() => resolve(new ApiError(503, '', null)), 800))
  startBackend({ 'GET /portfolio': { balances, totalMarketValueUsd: '5' }, 'GET /tokens': refusal })
  const pairs = new Set<boolean>()
  const { result } = renderHook(useSwapPair, inCache)
  await pass(3000)
  for (let second = 0; second < 12; second += 1) {
    pairs.add(result.current.pair !== null)
    await pass(1000)
  }
  expect([...pairs]).toEqual([true])
  vi.useRealTimers()
})
