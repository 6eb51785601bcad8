/*
 * Turns the categories' shares into the arcs of a ring and finds the arc that a tap meant. Drawing
 * and hit-testing share one geometry, so a tap has to be tested against the result for the width
 * that is on screen, in the coordinates of that same square.
 */
import { DONUT_TOP_ANGLE, ringIn } from '@/ui/donut'
import type { PortfolioAssetKind } from '../asset-kinds'
import { PORTFOLIO_CHART_STROKE_WIDTH } from '../chart-measures'
import { buildPortfolioShareDonutSegments, type PortfolioDonutSegment } from '../donut-segments'
import type { PortfolioCategory } from '../portfolio-repository'

export type CategoryDonutGeometry = { center: number; centerlineRadius: number; segments: PortfolioDonutSegment[] }

export function categoryDonutGeometry(width: number, categories: readonly PortfolioCategory[]): CategoryDonutGeometry {
  const { center, radius: centerlineRadius } = ringIn(width)
  const shares = { fiat: 0, crypto: 0, stocks: 0, commodities: 0 }
  // A kind that is missing, or whose share is not known yet, counts as 0.
  for (const { kind, sharePercent } of categories) shares[kind] = sharePercent ?? 0
  return { center, centerlineRadius, segments: buildPortfolioShareDonutSegments(shares, center, center, centerlineRadius) }
}

const TURN = 2 * Math.PI
/** Fingers are wider than the ring. */
const TOLERANCE = 16

/** The kind whose arc was meant. A gap belongs to the arc that ends nearest. */
export function hitTestDonutSegment({ center, centerlineRadius, segments }: CategoryDonutGeometry, x: number, y: number): PortfolioAssetKind | null {
  const [dx, dy] = [x - center, y - center]
  // Only the distance from the centre decides here, so the hole and the far outside drop out
  // before any angle is compared.
  if (Math.abs(Math.hypot(dx, dy) - centerlineRadius) > PORTFOLIO_CHART_STROKE_WIDTH / 2 + TOLERANCE) return null
  let angle = Math.atan2(dy, dx)
  // `atan2` jumps from 180° to -180° at the left. With the top at -90°, a tap 346° clockwise from
  // it comes as -104° and becomes 256°, in line with arcs counted onwards from the top.
  if (angle < DONUT_TOP_ANGLE) angle += TURN

  const distanceTo = (edge: number) => {
    // The shorter way round: 256° and an edge at -90° are 346° apart, which makes 14°.
    const apart = Math.abs(angle - edge) % TURN
    return Math.min(apart, TURN - apart)
  }
  let nearest: { kind: PortfolioAssetKind; distance: number } | undefined
  for (const { kind, startAngle, endAngle } of segments) {
    if (startAngle <= angle && angle <= endAngle) return kind
    const distance = Math.min(distanceTo(startAngle), distanceTo(endAngle))
    if (!nearest || distance < nearest.distance) nearest = { kind, distance }
  }
  // With no arcs nothing was nearest, hence null.
  return nearest?.kind ?? null
}
