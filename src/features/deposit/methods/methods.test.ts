// @vitest-environment jsdom
import { expect, test, vi } from 'vitest'
import type { SupportedToken } from '@/api'
import { DEPOSIT_FIAT_OPTIONS, supportedTokenToDepositHolding, type DepositHolding } from '../assets/deposit-holding'
import { openDepositDrawer, useDepositDrawerStore, type DepositRouteKind } from '../drawer/drawer-store'
import { offeredMethods, type DepositMethod } from './deposit-methods'
import { createDepositMethodHandler } from './method-handler'

/**
 * Only the fields that matter here, hence the cast. One token is a stablecoin and the other is
 * not, which decides whether the money methods are offered.
 */
const tokens = [
  { symbol: 'SOL', name: 'Solana' },
  { symbol: 'EURC', name: 'Euro Coin', isStablecoin: true },
] as SupportedToken[]
/**
 * Taken by position: the tables below need dollars first and euros second.
 */
const [usd, eur] = DEPOSIT_FIAT_OPTIONS
const [sol, eurc] = tokens.map(supportedTokenToDepositHolding)

// The last column checks order as well as presence. SOL is not money, so 'anotherCard' and
// 'accountDetails' are missing for it, not dimmed; without a tag 'qrCode' is still listed, but
// dimmed.
test.each([
  ['dollars', usd!, 'fiat', true, '(anotherCard) accountDetails qrCode cryptoAddress'],
  ['dollars of somebody without a tag', usd!, 'fiat', false, '(anotherCard) accountDetails (qrCode) cryptoAddress'],
  ['a stablecoin', eurc!, 'crypto', true, '(anotherCard) accountDetails qrCode cryptoAddress'],
  ['any other token', sol!, 'crypto', true, 'qrCode cryptoAddress'],
] as const)('the ways for %s; those in brackets are dimmed', (_, holding, kind, hasTag, ways) => {
  const { savedCards, otherMethods, disabledIds } = offeredMethods(holding, kind, hasTag, tokens)
  expect([...savedCards, ...otherMethods].map(({ id }) => (disabledIds.includes(id) ? `(${id})` : id)).join(' ')).toBe(ways)
})

// The fourth column is the part of the drawer's state that must match, and the fifth the page
// pushed, left out where none is. 'savedCard' finds no card, so the drawer stays open and nothing
// is pushed.
test.each<[DepositMethod['kind'], DepositHolding, DepositRouteKind, object, string?]>([
  ['accountDetails', eurc!, 'crypto', { steps: [{ kind: 'asset' }, { kind: 'chooseAccount', fiatId: 'eur' }] }],
  ['accountDetails', usd!, 'fiat', { steps: [{ kind: 'asset' }, { kind: 'chooseAccount', fiatId: 'usd' }] }],
  ['cryptoAddress', eur!, 'fiat', { steps: [{ kind: 'asset' }], privacyNote: { assetId: 'eurc' } }],
  ['cryptoAddress', sol!, 'crypto', { steps: [{ kind: 'asset' }], privacyNote: { assetId: 'sol' } }],
  ['anotherCard', eur!, 'fiat', { open: false }, '/deposit/fiat/eur/add-card'],
  ['applePay', sol!, 'crypto', { open: false }, '/deposit/crypto/sol/apple-pay'],
  ['savedCard', eur!, 'fiat', { open: true }],
])('"%s" leads on', (kind, holding, routeKind, drawer, page) => {
  // The rows share one store, and some close the drawer or add a step. Opening it in each row
  // gives the expected state the same start.
  openDepositDrawer()
  const push = vi.fn()
  createDepositMethodHandler({ holding, kind: routeKind, router: { push }, setActiveCard: vi.fn() })({ id: kind, kind })
  expect(useDepositDrawerStore.getState()).toMatchObject(drawer)
  // Compares the whole list of calls, so a second push, or one where no page is named, fails the
  // row.
  expect(push.mock.calls).toEqual(page ? [[page]] : [])
})
