/** "left": the phone lies on its right side, and its left edge is up. */
export type HeldAs = 'up' | 'left' | 'right' | 'down'

const OPPOSITE = { up: 'up', left: 'right', right: 'left', down: 'down' } as const

/** As it looks from the other side of the phone. */
export const turnedOver = (held: HeldAs): HeldAs => OPPOSITE[held]

/** The front camera looks back at the phone's own side, where left and right have changed places. */
export const seenBy = (side: 'back' | 'front', held: HeldAs): HeldAs => (side === 'front' ? turnedOver(held) : held)
