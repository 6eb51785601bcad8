export const SEND_CONFIRM_RECIPIENT_AVATAR_SIZE = 72
export const SEND_CONFIRM_HANDLE_SIZE = 72
export const SEND_CONFIRM_HEADER_TOP_GAP = 20
export const SEND_CONFIRM_CHEVRON_SIZE = 36
export const SEND_CONFIRM_HINT_GAP = 30
export const SEND_CONFIRM_HINT_LINE_HEIGHT = 26
export const SEND_CONFIRM_TRACK_WIDTH = 2
export const SEND_CONFIRM_TRACK_CONTACT_GAP = 10
/** Of the way to the amount. Whoever lets go beyond it pays. */
export const SEND_CONFIRM_RELEASE_THRESHOLD = 0.85
export const SEND_CONFIRM_HAPTIC_DETENTS = 5
/** Processing stays in sight for so long at least. */
export const SEND_CONFIRM_SPINNER_DURATION_MS = 1200
export const SEND_CONFIRM_STATUS_SHIMMER_MS = 1250
export const SEND_CONFIRM_STATUS_STEP_MS = 2500
export const SEND_CONFIRM_SUCCESS_MARK_DELAY_MS = 2000
export const SEND_CONFIRM_SUCCESS_BEAM_DURATION_MS = 1100
export const SEND_CONFIRM_APPEAR_MS = 200
export const SEND_CONFIRM_BEAM_SEGMENT_HEIGHT = 37
export const SEND_CONFIRM_BEAM_WIDTH = 4
export const SEND_CONFIRM_SPARKLE_FADE_MS = 600
/** After this, people may leave a payment that is still under way. */
export const SEND_CONFIRM_BACK_OUT_BLOCK_MAX_MS = 90000
export const SEND_CONFIRM_SPRING = { damping: 20, stiffness: 200, mass: 1 }

/** From the top of the content downward. */
export type SendConfirmMetrics = {
  /** The track's upper end, below the name, and below the avatar once that stands in the name's place. */
  trackTopExpanded: number
  trackTopCollapsed: number
  /** The handle's centre at rest, and on the amount. */
  trackBottom: number
  targetY: number
  /** How far the avatar slides down meanwhile. */
  avatarWay: number
}

/** 0 at rest, 1 on the amount. A spring may carry the handle a little further. */
export function computeSendConfirmProgress(handleY: number, trackBottom: number, targetY: number): number {
  'worklet'
  return trackBottom <= targetY ? 0 : (trackBottom - handleY) / (trackBottom - targetY)
}
