/*
 * Appends each call with its key to a played log, as in `prevent backup`, so the order stays
 * visible; nothing is blocked.
 */
import { played } from './device.web'
import type * as phone from './screen-capture'

const capture = played<{ log: string[] }>('screenCapture', { log: [] })

const note = (call: string) => void (capture.log = [...capture.log, call])

export const preventScreenCapture: typeof phone.preventScreenCapture = (key) => note(`prevent ${key}`)

export const allowScreenCapture: typeof phone.allowScreenCapture = (key) => note(`allow ${key}`)
