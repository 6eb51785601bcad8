/*
 * Judges whether a single face sits in the frame with the right size, place and pose, and with
 * open eyes. The rules run from presence through size and place to pose, and the first that fails
 * becomes the verdict, so the later ones can count on one face and a known frame. Everything is
 * computed from the arguments.
 */
import type { DetectedFace } from '@/platform/CaptureCamera'
import type { CaptureRect } from './cover-crop'

export type FaceGuidance = 'no-face' | 'multiple-faces' | 'too-far' | 'too-close' | 'outside-frame' | 'off-centre' | 'turned' | 'eyes-closed'
export type FaceVerdict = { ok: true } | { ok: false; reason: FaceGuidance }

export type FaceSample = Omit<DetectedFace, 'frameWidth' | 'frameHeight'>

export const FACE_CHECK_LIMITS = {
  minFillRatio: 0.5,
  maxFillRatio: 1,
  maxOffsetRatio: 0.15,
  maxYawDegrees: 12,
  maxPitchDegrees: 12,
  maxRollDegrees: 12,
  minEyeOpen: 0.4,
}

/** `frame` and the faces' bounds share their units. The first rule that fails speaks. */
export function checkFace(faces: readonly FaceSample[], frame: CaptureRect | null): FaceVerdict {
  const reason = faultOf(faces, frame)
  return reason ? { ok: false, reason } : { ok: true }
}

function faultOf([face, ...others]: readonly FaceSample[], frame: CaptureRect | null): FaceGuidance | null {
  // A frame that is not known yet gives the same answer as a missing face.
  if (!face || !frame) return 'no-face'
  if (others.length) return 'multiple-faces'

  const { bounds, yawAngle, pitchAngle, rollAngle } = face
  const limits = FACE_CHECK_LIMITS
  // Height alone decides: 140 in a frame of 200 fills 0.7.
  const fill = bounds.height / frame.height
  if (fill < limits.minFillRatio) return 'too-far'
  if (fill > limits.maxFillRatio) return 'too-close'
  if (!isWithin(bounds, frame)) return 'outside-frame'

  // The distance between the centres as a share of the frame: 240 against 200, in a frame 200
  // wide, is 0.2 and too much.
  const offset = (at: 'x' | 'y', length: 'width' | 'height') => Math.abs(bounds[at] + bounds[length] / 2 - (frame[at] + frame[length] / 2)) / frame[length]
  if (offset('x', 'width') > limits.maxOffsetRatio || offset('y', 'height') > limits.maxOffsetRatio) return 'off-centre'

  const isTurned = Math.abs(yawAngle) > limits.maxYawDegrees || Math.abs(pitchAngle) > limits.maxPitchDegrees || Math.abs(rollAngle) > limits.maxRollDegrees
  if (isTurned) return 'turned'

  const eyes = [face.leftEyeOpenProbability, face.rightEyeOpenProbability]
  // A probability that is missing does not count as a closed eye.
  return eyes.some((open) => open !== undefined && open < limits.minEyeOpen) ? 'eyes-closed' : null
}

const isWithin = (inner: CaptureRect, outer: CaptureRect): boolean =>
  inner.x >= outer.x && inner.y >= outer.y && inner.x + inner.width <= outer.x + outer.width && inner.y + inner.height <= outer.y + outer.height
