/*
 * Writes each call to hold or hide the splash into a played log, in order, and draws nothing.
 */
import { played } from './device.web'
import type * as phone from './native-splash'

const splash = played<{ log: string[] }>('nativeSplash', { log: [] })

const note = (call: string) => void (splash.log = [...splash.log, call])

export const holdNativeSplash: typeof phone.holdNativeSplash = () => note('held')

export const hideNativeSplash: typeof phone.hideNativeSplash = () => note('hidden')
