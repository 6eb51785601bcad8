import type { Area } from './area'
import { users } from './areas/users'

/** In the order in which they are seeded. */
export const AREAS: Area[] = [users]
