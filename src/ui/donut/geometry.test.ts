/*
 * Checks the ring's geometry at two levels: the path text for a single arc, and the angles given
 * to several parts. Angles are compared in degrees or radians, whichever gives a clean number.
 */
import { expect, test } from 'vitest'
import { buildDonutArcPath, DONUT_TOP_ANGLE, layDonutArcs } from './geometry'

const TURN = 2 * Math.PI
const degrees = (angle: number) => Math.round((angle * 360 * 100) / TURN) / 100

// A full turn starts and ends at the same point, so it is split at the opposite side: 148 + 133 =
// 281.
test.each([
  ['a quarter', [50, 50, 40, DONUT_TOP_ANGLE, 0], 'M 50 10 A 40 40 0 0 1 90 50'],
  ['a full turn, which needs two arcs', [148, 148, 133, DONUT_TOP_ANGLE, DONUT_TOP_ANGLE + TURN], 'M 148 15 A 133 133 0 1 1 148 281 A 133 133 0 1 1 148 15'],
])('the path of %s', (_, [x, y, radius, start, end], path) => {
  expect(buildDonutArcPath(x!, y!, radius!, start!, end!)).toBe(path)
})

// The limit lies 0.0001 radians below a full turn, between the first two cases. Two flags mean two
// arcs, hence a closed ring.
test.each([
  ['a shade less than a turn still closes', TURN - 0.00005, ['1', '1']],
  ['less than that leaves a gap', TURN - 0.0002, ['1']],
  ['half a turn is the short way', Math.PI, ['0']],
  ['more than half is the long way', Math.PI + 0.001, ['1']],
])('%s', (_, sweep, largeArcs) => {
  const path = buildDonutArcPath(0, 0, 100, 0, sweep)
  expect([...path.matchAll(/A 100 100 0 (\d)/g)].map(([, flag]) => flag)).toEqual(largeArcs)
})

// The zero part is dropped. The ring is 2π · 133 ≈ 835.7 long and two gaps of 38 leave 759.7;
// three quarters of that is 245.44 degrees. A gap of 38 at radius 133 is 2/7 radians.
test('arcs share what the gaps leave, and the last gap closes the ring', () => {
  const [first, second] = layDonutArcs([{ amount: '30' }, { amount: '0' }, { amount: '10' }], 148, 148, 133)
  expect(degrees(first!.endAngle - first!.startAngle)).toBe(245.44)
  expect(second!.startAngle - first!.endAngle).toBeCloseTo(2 / 7, 10)
  expect(degrees(second!.endAngle - second!.startAngle)).toBe(81.81)
  expect(second!.endAngle + 2 / 7).toBeCloseTo(DONUT_TOP_ANGLE + TURN, 10)
})

test('one part alone is the whole ring, also where its share cannot be written exactly', () => {
  const [whole] = layDonutArcs([{ amount: '0.3333333333333333333' }], 50, 50, 40)
  expect(whole!.path.match(/A/g)).toHaveLength(2)
})

// Forty gaps of 38 would not fit into 835.7. The gap shrinks to about 20.88, which leaves each arc
// a length of 0.01, enough for its round caps to show.
test('nothing has no arcs, and more parts than the ring can hold become dots side by side', () => {
  expect(layDonutArcs([{ amount: '0' }], 148, 148, 133)).toEqual([])
  const many = layDonutArcs(
    Array.from({ length: 40 }, () => ({ amount: '1' })),
    148,
    148,
    133,
  )
  expect(many.every(({ startAngle, endAngle }) => endAngle > startAngle)).toBe(true)
  expect(many.at(-1)!.endAngle).toBeLessThanOrEqual(DONUT_TOP_ANGLE + TURN)
})
