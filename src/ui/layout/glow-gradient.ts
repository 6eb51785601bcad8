import { colors } from '../tokens/palette'

type GlowGradientLayer = {
  id: string
  colors: readonly [string, string, ...string[]]
  /** From 0 to 1, one for each colour. */
  locations: readonly [number, number, ...number[]]
  start: { x: number; y: number }
  end: { x: number; y: number }
}

export const LAYOUT_GLOW_HEIGHT = 812

export const LAYOUT_GLOW_SURFACE = colors.surface.primary

/** Reaches the plain surface well above its lower end, so that no edge shows. */
export const LAYOUT_GLOW_GRADIENT_LAYERS: readonly GlowGradientLayer[] = [
  {
    id: 'glow',
    colors: ['#88B3FF', '#6F9BF8', '#5985E2', '#406BC9', '#2752AD', '#133888', '#061C53', '#010B29', LAYOUT_GLOW_SURFACE],
    locations: [0, 0.03, 0.06, 0.1, 0.15, 0.22, 0.32, 0.45, 0.62],
    start: { x: 0.5, y: 0 },
    end: { x: 0.5, y: 1 },
  },
]
