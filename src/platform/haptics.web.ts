/*
 * Plays haptics in the browser by writing each one as words into a log in the played device's
 * state.
 */
import { played } from './device.web'
import type * as phone from './haptics'

const haptics = played<{ log: string[] }>('haptics', { log: [] })

const play = (haptic: string) => {
  // Keeps the newest 100 entries: up to 99 old ones and this one.
  haptics.log = [...haptics.log.slice(-99), haptic]
}

export const playImpact: typeof phone.playImpact = (impact) => play(`impact ${impact}`)

export const playOutcome: typeof phone.playOutcome = (outcome) => play(outcome)

export const playSelection: typeof phone.playSelection = () => play('selection')

export const playLongPress: typeof phone.playLongPress = () => play('long press')
