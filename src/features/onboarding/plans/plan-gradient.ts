import { colors } from '@/ui/tokens'
import type { PlanId } from './plans'

/** Where its colours stand, from the top of the screen to its end. */
export const GRADIENT_LOCATIONS = [0, 0.03, 0.06, 0.1, 0.15, 0.22, 0.32, 0.45, 0.62] as const

const END = colors.surface.primary

export const planGradients = {
  free: ['#87B2FF', '#6F9BF7', '#5783E1', '#3F6AC7', '#2752AD', '#133887', '#051C53', '#010C29', END],
  pro: ['#D57FFF', '#BE6AFC', '#AB58E8', '#9648D0', '#813DB8', '#663093', '#3A1D5B', '#160C2D', END],
  elite: ['#CACACB', '#BBBBBB', '#ABABAC', '#99999B', '#86878A', '#69696F', '#3D3E47', '#171925', END],
} as const satisfies Record<PlanId, readonly string[]>

const channels = (colour: string) => [1, 3, 5].map((at) => parseInt(colour.slice(at, at + 2), 16))

/** The background's colour at a height from 0 to 1, opaque and transparent: what scrolls away there dissolves into it. */
export function planEdgeFade(planId: PlanId, position: number): [opaque: string, transparent: string] {
  const next = GRADIENT_LOCATIONS.findIndex((location, stop) => stop > 0 && location >= position)
  const end = next < 0 ? GRADIENT_LOCATIONS.length - 1 : next
  const from = GRADIENT_LOCATIONS[end - 1]!
  const to = GRADIENT_LOCATIONS[end]!
  const part = Math.min(1, Math.max(0, (position - from) / (to - from)))
  const after = channels(planGradients[planId][end]!)
  const mixed = channels(planGradients[planId][end - 1]!).map((value, at) => Math.round(value + part * (after[at]! - value)))
  return [`rgb(${mixed.join(', ')})`, `rgba(${mixed.join(', ')}, 0)`]
}
