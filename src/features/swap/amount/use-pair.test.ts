// @vitest-environment jsdom
import { beforeEach, expect, test } from 'vitest'
import { supportedTokenToOption } from '@/api'
import { useSwapSessionStore } from '../session'
import { chooseAsset, filledPair } from './use-pair'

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
