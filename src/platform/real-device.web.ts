/*
 * Answers from a played record, which says "real" by default.
 */
import { played } from './device.web'
import type * as phone from './real-device'

const hardware = played('hardware', { isReal: true })

export const isRealDevice: typeof phone.isRealDevice = () => hardware.isReal
