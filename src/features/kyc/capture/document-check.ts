/*
 * Compares the brightness inside the frame with the brightness around it, to tell whether a
 * document fills the frame and, if not, what to do about it. The check and the advice start from
 * the same measurement, whose sign lets one set of rules serve bright and dark documents. The
 * check then looks for a step in brightness along each edge, while the advice draws a box around
 * the matching cells of the whole grid and compares that box with the frame. Nothing is kept
 * between calls.
 */
import type { CaptureRect } from './cover-crop'
import { meanLuma, type LumaGrid } from './luma-grid'

export type DocumentGuidance = 'searching' | 'rotate' | 'back' | 'left' | 'right' | 'up' | 'down' | 'closer' | 'align'
export type DocumentVerdict = { ok: true } | { ok: false; reason: 'searching' | 'align' }

/**
 * The deltas are steps of brightness on the scale from 0 to 255. `bandRatio` is a share of the
 * frame's shorter side.
 */
export const DOCUMENT_EDGE_LIMITS = { bandRatio: 0.12, segmentsPerEdge: 8, segmentDelta: 2, minSegmentsPerEdge: 2, interiorDelta: 8 }
export const DOCUMENT_GUIDE_LIMITS = { minFill: 0.75, edgeTouchCells: 1, maxOffsetRatio: 0.12, rotationFactor: 1.3 }

/** 1: brighter than what lies around it. -1: darker. */
type Sign = 1 | -1

/** A band on either side of each edge of the frame, and what they enclose. */
function bandsAround({ x, y, width, height }: CaptureRect) {
  // A frame of 50 by 40 cells gets bands of round(4.8) = 5 cells and an interior of 40 by 30.
  const depth = Math.max(2, Math.round(Math.min(width, height) * DOCUMENT_EDGE_LIMITS.bandRatio))
  const across = { x, width, height: depth }
  const along = { y, width: depth, height }
  return {
    interior: { x: x + depth, y: y + depth, width: width - 2 * depth, height: height - 2 * depth },
    edges: [
      { horizontal: true, inner: { ...across, y }, outer: { ...across, y: y - depth } },
      { horizontal: true, inner: { ...across, y: y + height - depth }, outer: { ...across, y: y + height } },
      { horizontal: false, inner: { ...along, x }, outer: { ...along, x: x - depth } },
      { horizontal: false, inner: { ...along, x: x + width - depth }, outer: { ...along, x: x + width } },
    ],
  }
}

function measure(grid: LumaGrid, frame: CaptureRect) {
  const { interior, edges } = bandsAround(frame)
  const around = edges.map(({ outer }) => meanLuma(grid, outer))
  const inside = meanLuma(grid, interior)
  const contrast = inside - around.reduce((sum, mean) => sum + mean, 0) / around.length
  return { edges, inside, around, contrast, sign: (contrast >= 0 ? 1 : -1) as Sign }
}

const piece = (band: CaptureRect, horizontal: boolean, at: number): CaptureRect => {
  const { segmentsPerEdge: pieces } = DOCUMENT_EDGE_LIMITS
  return horizontal
    ? { ...band, x: band.x + (band.width * at) / pieces, width: band.width / pieces }
    : { ...band, y: band.y + (band.height * at) / pieces, height: band.height / pieces }
}

/** In how many pieces of an edge the document ends there. */
export function passingSegments(grid: LumaGrid, inner: CaptureRect, outer: CaptureRect, horizontal: boolean, sign: Sign): number {
  // With the sign, a step from document to surface is positive for bright and dark documents
  // alike.
  const step = (at: number) => (meanLuma(grid, piece(inner, horizontal, at)) - meanLuma(grid, piece(outer, horizontal, at))) * sign
  return Array.from({ length: DOCUMENT_EDGE_LIMITS.segmentsPerEdge }, (_, at) => step(at)).filter((delta) => delta >= DOCUMENT_EDGE_LIMITS.segmentDelta).length
}

/** Whether a document fills the frame, which is in cells. */
export function checkDocument(grid: LumaGrid, frame: CaptureRect): DocumentVerdict {
  const { edges, contrast, sign } = measure(grid, frame)
  if (Math.abs(contrast) < DOCUMENT_EDGE_LIMITS.interiorDelta) return { ok: false, reason: 'searching' }
  // Two pieces of eight are enough for an edge, but each of the four edges needs them.
  const isAligned = edges.every(({ inner, outer, horizontal }) => passingSegments(grid, inner, outer, horizontal, sign) >= DOCUMENT_EDGE_LIMITS.minSegmentsPerEdge)
  return isAligned ? { ok: true } : { ok: false, reason: 'align' }
}

/** What to change so that the document fills the frame. The first rule that decides speaks. */
export function guideDocument(grid: LumaGrid, frame: CaptureRect): DocumentGuidance {
  const { inside, around, sign } = measure(grid, frame)
  // The band least like the document stands for the surface. With bands of 70, 70, 70 and 190
  // around a bright document the minimum stays 70, while their mean would rise to 100 through the
  // side where the document hangs over.
  const surface = sign === 1 ? Math.min(...around) : Math.max(...around)
  if ((inside - surface) * sign < DOCUMENT_EDGE_LIMITS.interiorDelta / 2) return 'searching'
  // Halfway between the two: 190 inside and 70 around split the cells at 130.
  const found = boxOf(grid, (inside + surface) / 2, sign)
  if (!found) return 'searching'

  const { minFill, edgeTouchCells, maxOffsetRatio, rotationFactor } = DOCUMENT_GUIDE_LIMITS
  const shape = found.width / found.height
  const wanted = frame.width / frame.height
  // A frame of 50 by 40 wants 1.25 and accepts about 0.96 to 1.625. A box of 40 by 50 has 0.8.
  if (shape < wanted / rotationFactor || shape > wanted * rotationFactor) return 'rotate'

  const touches = {
    left: found.x <= edgeTouchCells,
    right: found.x + found.width >= grid.width - edgeTouchCells,
    top: found.y <= edgeTouchCells,
    bottom: found.y + found.height >= grid.height - edgeTouchCells,
  }
  // Opposite sides come before single ones, since moving a document that reaches both would not
  // bring it into the picture.
  if ((touches.left && touches.right) || (touches.top && touches.bottom)) return 'back'
  if (touches.right) return 'left'
  if (touches.left) return 'right'
  if (touches.bottom) return 'up'
  if (touches.top) return 'down'
  if (Math.min(found.width / frame.width, found.height / frame.height) < minFill) return 'closer'

  const offsetX = found.x + found.width / 2 - (frame.x + frame.width / 2)
  const offsetY = found.y + found.height / 2 - (frame.y + frame.height / 2)
  const ratioX = Math.abs(offsetX) / frame.width
  const ratioY = Math.abs(offsetY) / frame.height
  // Size and place are near enough here, so what remains is the finer fit at the edges.
  if (Math.max(ratioX, ratioY) <= maxOffsetRatio) return 'align'
  // The advice points against the offset, and a tie goes to the horizontal.
  if (ratioX >= ratioY) return offsetX > 0 ? 'left' : 'right'
  return offsetY > 0 ? 'up' : 'down'
}

/** Around all cells of the grid that look like the document, inside the frame or not. */
function boxOf({ data, width, height }: LumaGrid, threshold: number, sign: Sign): CaptureRect | null {
  let [left, right, top, bottom] = [width, -1, height, -1]
  for (let row = 0; row < height; row++) {
    for (let column = 0; column < width; column++) {
      if ((data[row * width + column]! - threshold) * sign < 0) continue
      left = Math.min(left, column)
      right = Math.max(right, column)
      top = Math.min(top, row)
      bottom = row
    }
  }
  // `right` is still -1 if no cell matched. Both ends are inclusive, hence the + 1.
  return right < 0 ? null : { x: left, y: top, width: right - left + 1, height: bottom - top + 1 }
}
