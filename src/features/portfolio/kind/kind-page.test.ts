/*
 * Checks the three pure helpers behind the page of a kind: which arc a tap meant, which way a
 * swipe leads and how a holding's amounts read. Nothing is rendered; taps are computed as points
 * on a ring 310 wide, and most cases sit right at a limit.
 */
import { expect, test } from 'vitest'
import type { PortfolioAssetKind } from '../asset-kinds'
import type { PortfolioCategory } from '../portfolio-repository'
import { categoryDonutGeometry, hitTestDonutSegment } from './category-donut'
import { holdingAmounts, type HoldingAmountsOf } from './holding-amounts'
import { swipedBy } from './swipe'

/**
 * The geometry reads only kind and share, so total and holdings are fillers.
 */
const ring = (...shares: [PortfolioAssetKind, number][]) =>
  categoryDonutGeometry(
    310,
    shares.map(([kind, sharePercent]): PortfolioCategory => ({ kind, sharePercent, total: { amount: '0', currency: 'USD' }, holdings: [] })),
  )

const halves = ring(['fiat', 50], ['crypto', 50])
/** From the centre, clockwise from the top. */
const at = (degrees: number, distance = 140) => {
  // Angle zero points to the right, so 90° are taken off to start at the top. As y grows downwards
  // on a screen, larger angles run clockwise.
  const angle = ((degrees - 90) * Math.PI) / 180
  // 155 is half of the ring's width of 310, its centre.
  return [155 + distance * Math.cos(angle), 155 + distance * Math.sin(angle)] as const
}

// A tap at 170° is 5.6° past the first arc's end at 164.4° and still belongs to it, while 179° is
// 14.6° past it and goes to the second. The cases at 346° and 356° do the same across the top,
// where angles start anew.
test.each([
  ['on an arc', halves, at(90), 'fiat'],
  ['on the other one', halves, at(270), 'crypto'],
  ['just beside the ring', halves, at(90, 171), 'fiat'],
  ['too far outside', halves, at(90, 171.5), null],
  ['in the hole', halves, at(0, 0), null],
  // The arc of the first half ends 15.6° before the bottom.
  ['in the gap, nearer to the first arc', halves, at(170), 'fiat'],
  ['in the gap, nearer to the second', halves, at(179), 'crypto'],
  ['in the gap at the top, nearer to the last arc', halves, at(346), 'crypto'],
  ['in the gap at the top, nearer to the first', halves, at(356), 'fiat'],
  ['anywhere on a whole ring', ring(['crypto', 100]), at(359), 'crypto'],
  ['where there is no arc', ring(), at(90), null],
])('a tap %s', (_, geometry, [x, y], kind) => {
  expect(hitTestDonutSegment(geometry, x, y)).toBe(kind)
})

// The limits themselves count: -48 leads on and -47 does not. In the last case both directions
// qualify, and the left wins because it is checked first.
test.each([
  ['far enough', -48, 0, 1],
  ['not far enough', -47, 0, 0],
  ['short and quick', -40, -600, 1],
  ['to the right', 48, 0, -1],
  ['to the left, with a last flick to the right', -50, 600, 1],
])('a swipe %s', (_, translationX, velocityX, by) => {
  expect(swipedBy({ translationX, velocityX })).toBe(by)
})

test.each<[string, Partial<HoldingAmountsOf>, string, string | undefined]>([
  ['money', { holdingFormat: 'fiat', primaryAmount: '15', primaryCurrency: 'EUR', secondaryAmount: '16.5', secondaryCurrency: 'USD' }, '€15', '$16.50'],
  ['a token over its value', { holdingFormat: 'crypto', primaryAmount: '1.23456789', symbol: 'SOL', secondaryAmount: '185.0712345' }, '1.23 SOL', '$185.07'],
  ['a token without a price', { holdingFormat: 'crypto', primaryAmount: '40', symbol: 'PEBBLE' }, '40 PEBBLE', undefined],
  ['metal as an investment', { holdingFormat: 'commodity', primaryAmount: '75', primaryCurrency: 'USD', secondaryAmount: '1', symbol: 'GOLD' }, '$75', '1 GOLD'],
  ['a record that only has a coin', { cryptoIcon: 'sol', primaryAmount: '2', symbol: 'SOL' }, '2 SOL', undefined],
])('amounts of %s', (_, holding, upper, lower) => {
  // The case overrides the defaults. `toEqual` takes an undefined `lower` and an absent one as the
  // same.
  expect(holdingAmounts({ symbol: 'X', primaryAmount: '0', primaryCurrency: 'X', ...holding }, 'USD')).toEqual({ upper, lower })
})
