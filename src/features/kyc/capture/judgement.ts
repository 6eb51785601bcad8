/*
 * Brings the frame on the screen into the units of what the camera delivers and hands both to the
 * checks. For a document the way leads from points through pixels of the plane to cells of the
 * grid. For faces it ends at the picture size that the first face reports.
 */
import type { DetectedFace } from '@/platform/CaptureCamera'
import type { FrameSize } from '@/platform/frame-reading'
import { coverCropRect, type CaptureLayout } from './cover-crop'
import { checkDocument, guideDocument, type DocumentGuidance } from './document-check'
import { checkFace, type FaceGuidance } from './face-check'
import type { LumaGrid } from './luma-grid'

/** What to change about the document. null: nothing, it fills the frame. */
export function judgeDocument(grid: LumaGrid, plane: FrameSize, { hole, root }: CaptureLayout): DocumentGuidance | null {
  const inPixels = coverCropRect(hole, root, plane)
  // One factor serves both axes, as the grid keeps the plane's proportions but for rounding: 128 /
  // 256 = 0.5.
  const cells = grid.width / plane.width
  const frame = { x: inPixels.x * cells, y: inPixels.y * cells, width: inPixels.width * cells, height: inPixels.height * cells }
  return checkDocument(grid, frame).ok ? null : guideDocument(grid, frame)
}

/** What to change about the face. null: nothing. */
export function judgeFaces(faces: readonly DetectedFace[], layout?: CaptureLayout): FaceGuidance | null {
  const [first] = faces
  const frame = first && layout ? coverCropRect(layout.hole, layout.root, { width: first.frameWidth, height: first.frameHeight }) : null
  const verdict = checkFace(faces, frame)
  return verdict.ok ? null : verdict.reason
}
