import { seededRandom, type SparklePoint } from '@/ui/completion'

const RADIUS = 0.75
const GOLDEN = 0.618033988749895

/** A column of dots below the top edge. */
const column = Array.from({ length: 40 }, (_, i): SparklePoint => {
  const depth = ((i + 0.5) / 40) ** 1.5
  const jitter = ((31 * i) % 173) / 173
  const side = 2 * (((i + 1) * GOLDEN) % 1) - 1
  return {
    x: 0.5 + Math.sign(side) * Math.abs(side) ** 1.4 * 0.48,
    y: 0.02 + 0.48 * depth + (jitter - 0.5) * 0.012 * 1.6,
    r: RADIUS,
    opacity: 0.24 + 0.52 * jitter,
  }
})

const random = seededRandom(24301)

/** Dots that rise from the middle and spread. */
const scattered = Array.from({ length: 290 }, (): SparklePoint => {
  const [a, b] = [random(), random()]
  const middle = (random() + random() + random()) / 3
  const rise = -0.03 + 0.44 * a ** 0.36
  const above = Math.max(rise, 0)
  return { x: 0.5 + (middle - 0.5) * 2 * (0.07 + 0.72 * Math.sqrt(above)), y: 0.5 - rise, r: RADIUS, opacity: (0.26 + 0.5 * b) * (1 - 0.7 * above) }
})

export const SEND_CONFIRM_SPARKLE_POINTS: readonly SparklePoint[] = [...column, ...scattered]
