/*
 * Paints a plan's gradient behind a screen and fades scrolling content out at its ends. The edges
 * take their colour from the same gradient at the height where they lie, so they blend in only if
 * `position` is measured on the same height that the background fills.
 */
import { LinearGradient } from 'expo-linear-gradient'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { softSides } from '@/platform/app-frame'
import { colors } from '@/ui/tokens'
import { GRADIENT_LOCATIONS, planEdgeFade, planGradients } from './plan-gradient'
import type { PlanId } from './plans'

export const PlanBackground = ({ planId, children }: { planId: PlanId; children: ReactNode }) => (
  <View style={{ flex: 1, backgroundColor: colors.surface.primary }}>
    <LinearGradient pointerEvents="none" colors={planGradients[planId]} locations={GRADIENT_LOCATIONS} style={[StyleSheet.absoluteFill, softSides]} />
    {children}
  </View>
)

/**
 * Content dissolves over this height.
 */
const EDGE_HEIGHT = 32

type PlanEdgeProps = {
  planId: PlanId
  side: 'top' | 'bottom'
  /** Where on the screen the edge lies, from 0 to 1. */
  position: number
}

/** Lies over an end of what scrolls. */
export function PlanEdge({ planId, side, position }: PlanEdgeProps) {
  // The opaque end has to face outwards, so the pair is turned round for the bottom.
  const [opaque, transparent] = planEdgeFade(planId, position)
  return (
    <LinearGradient
      pointerEvents="none"
      colors={side === 'top' ? [opaque, transparent] : [transparent, opaque]}
      style={[{ position: 'absolute', left: 0, right: 0, [side]: 0, height: EDGE_HEIGHT }, softSides]}
    />
  )
}
