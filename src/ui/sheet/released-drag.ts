export const HALF_DETENT = 0.5
const DISMISS_FRACTION = 0.35
const DISMISS_VELOCITY = 1400
const VELOCITY_PROJECTION_S = 0.15

type ReleasedDrag = {
  /** How far the panel stands below its resting place. */
  dragY: number
  /** Downward, in pixels a second. */
  velocity: number
  /** As it is laid out. */
  panelHeight: number
  /** Only a resizable sheet has detents. */
  detents?: { sheetHeight: number; fullHeight: number }
}

/** What becomes of a sheet when the finger lets go: it closes, or it rests, a resizable one at full or half height. */
export function releasedDrag({ dragY, velocity, panelHeight, detents }: ReleasedDrag): 'close' | { restAt: number } {
  'worklet'
  const reach = dragY + velocity * VELOCITY_PROJECTION_S
  if (velocity > DISMISS_VELOCITY) return 'close'
  if (!detents) return reach > panelHeight * DISMISS_FRACTION ? 'close' : { restAt: panelHeight }

  const { sheetHeight, fullHeight } = detents
  const halfHeight = fullHeight * HALF_DETENT
  const visible = sheetHeight - reach
  if (visible < halfHeight * (1 - DISMISS_FRACTION)) return 'close'
  return { restAt: visible < (fullHeight + halfHeight) / 2 ? halfHeight : fullHeight }
}
