import { add, div, isZero, money, mul, type Decimal, type MoneyInput } from '@/money'

export const DONUT_CHART_STROKE_WIDTH = 30
/** What the eye sees between two arcs. */
export const DONUT_CHART_SEGMENT_GAP = 8
export const DONUT_CHART_HORIZONTAL_INSET = 40
export const DONUT_CHART_PADDING_TOP = 16
export const DONUT_CHART_PADDING_BOTTOM = 24
export const DONUT_EMPTY_PADDING_TOP = 64
export const DONUT_EMPTY_PADDING_BOTTOM = 40
export const ANALYTICS_DONUT_SIZE = 296

/** Angles grow clockwise; this is twelve o'clock. */
export const DONUT_TOP_ANGLE = -Math.PI / 2

const TURN = 2 * Math.PI
/** An arc this close to a full turn is one. */
const TOLERANCE = 0.0001
/** The caps reach half a stroke beyond an arc, on both sides of a gap. */
const RESERVED_GAP = DONUT_CHART_SEGMENT_GAP + DONUT_CHART_STROKE_WIDTH
/** A length that still draws the caps. */
const HAIR = 0.01

/** The arc as the path of an SVG. */
export function buildDonutArcPath(centerX: number, centerY: number, radius: number, startAngle: number, endAngle: number): string {
  const point = (angle: number) => `${centerX + radius * Math.cos(angle)} ${centerY + radius * Math.sin(angle)}`
  const arc = (isLarge: boolean, to: number) => `A ${radius} ${radius} 0 ${isLarge ? 1 : 0} 1 ${point(to)}`
  const sweep = endAngle - startAngle
  // An arc that ends where it starts draws nothing.
  const arcs = sweep >= TURN - TOLERANCE ? [arc(true, startAngle + Math.PI), arc(true, startAngle)] : [arc(sweep > Math.PI, endAngle)]
  return ['M', point(startAngle), ...arcs].join(' ')
}

export type DonutArc = { path: string; startAngle: number; endAngle: number }

/** Lays the parts of a whole on a ring, clockwise from the top. Parts of nothing have no arc. */
export function layDonutArcs<Part extends { amount: MoneyInput }>(parts: readonly Part[], centerX: number, centerY: number, radius: number): (Part & DonutArc)[] {
  const shown = parts.filter(({ amount }) => !isZero(amount))
  const total = shown.reduce<Decimal>((sum, { amount }) => add(sum, amount), money(0))
  if (isZero(total)) return []

  const around = TURN * radius
  // With too many parts for the ring, all of them become dots.
  const gap = shown.length > 1 ? Math.min(RESERVED_GAP, around / shown.length - HAIR) : 0
  const free = around - gap * shown.length
  let startAngle = DONUT_TOP_ANGLE
  return shown.map((part) => {
    const length = Math.max(mul(div(part.amount, total), free).toNumber(), HAIR)
    const endAngle = startAngle + length / radius
    const arc = { ...part, startAngle, endAngle, path: buildDonutArcPath(centerX, centerY, radius, startAngle, endAngle) }
    startAngle = endAngle + gap / radius
    return arc
  })
}

/** The ring in a square of this side. */
export function ringIn(side: number) {
  const radius = side / 2 - DONUT_CHART_STROKE_WIDTH / 2
  const innerRadius = radius - DONUT_CHART_STROKE_WIDTH / 2
  return { center: side / 2, radius, innerRadius, labelWidth: Math.max(2 * innerRadius - 16, 0) }
}
