/*
 * Answers both questions from a played record, read anew at each call, so a change there counts
 * from the next one.
 */
import { played } from './device.web'
import type * as phone from './passkeys'

const passkeys = played('passkeys', { supported: true, system: 'android' }, { system: ['android', 'ios'] })

export const hasPasskeys: typeof phone.hasPasskeys = () => passkeys.supported

export const passkeySystem: typeof phone.passkeySystem = () => passkeys.system
