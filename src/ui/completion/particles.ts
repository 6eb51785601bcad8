import { seededRandom } from './seeded-random'

/** Where a dot of the burst comes to rest: `distance` is a fraction of the width and of the height, so the field is an ellipse. */
export type CompletionParticle = { angle: number; distance: number; peakOpacity: number }

const COMPLETION_PARTICLE_COUNT = 240

const random = seededRandom(48879)

export const COMPLETION_PARTICLES: readonly CompletionParticle[] = Array.from({ length: COMPLETION_PARTICLE_COUNT }, () => ({
  angle: random() * 2 * Math.PI,
  // The power crowds the dots towards the origin.
  distance: 0.05 + random() ** 1.5 * 0.6,
  peakOpacity: 0.42 + random() * 0.5,
}))
