/*
 * Reads the level from the played system at each call and keeps no copy.
 */
import type * as phone from './api-level'
import { played } from './device.web'

const system = played('system', { androidApiLevel: 0 }, { androidApiLevel: [0, 32, 33] })

export const androidApiLevel: typeof phone.androidApiLevel = () => system.androidApiLevel
