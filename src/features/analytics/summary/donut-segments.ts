/*
 * Turns categories into coloured arcs for the donut. Signs are dropped first, so "-30" and "30"
 * take equal room in the ring.
 */
import { money } from '@/money'
import { layDonutArcs } from '@/ui/donut'
import type { AnalyticsCategory } from './summary'

export type AnalyticsDonutSegment = { id: string; path: string; color: string }

/** Spent or received, an amount counts by its size. */
export const buildAnalyticsDonutSegments = (categories: readonly AnalyticsCategory[], centerX: number, centerY: number, radius: number): AnalyticsDonutSegment[] =>
  layDonutArcs(
    categories.map(({ id, color, amount }) => ({ id, color, amount: money(amount).abs() })),
    centerX,
    centerY,
    radius,
  )
