/*
 * Draws `EMBLEM` as one filled shape with the defaults of `icon`.
 */
import { icon, solid } from './icon'
import { EMBLEM } from './ulvera-logo'

export const UlveraIcon = icon({}, solid(EMBLEM))
