/*
 * Keeps the background colour and the appearance in a record instead of handing them to a system;
 * `void` drops the assignment's value.
 */
import { played } from './device.web'
import type * as phone from './system-look'

const look = played('systemLook', { background: '', appearance: '' })

export const setSystemBackground: typeof phone.setSystemBackground = (color) => void (look.background = color)

export const forceDarkAppearance: typeof phone.forceDarkAppearance = () => void (look.appearance = 'dark')
