import type { LumaPlane } from '@/platform/frame-reading'
import type { CaptureRect } from './cover-crop'

export const DOC_GRID_WIDTH = 128

/** The brightness of a frame in few cells, row by row. */
export type LumaGrid = { data: Uint8Array; width: number; height: number }

/** Runs on the camera's thread, for each frame anew: one byte a cell, nothing averaged. */
export function sampleLumaGrid({ width, height, bytesPerRow, bytes }: LumaPlane): LumaGrid {
  'worklet'
  const rows = Math.max(2, Math.round((DOC_GRID_WIDTH * height) / width))
  const data = new Uint8Array(DOC_GRID_WIDTH * rows)
  for (let row = 0; row < rows; row++) {
    const line = Math.min(height - 1, Math.floor((row * height) / rows)) * bytesPerRow
    for (let column = 0; column < DOC_GRID_WIDTH; column++) {
      data[row * DOC_GRID_WIDTH + column] = bytes[line + Math.min(width - 1, Math.floor((column * width) / DOC_GRID_WIDTH))]!
    }
  }
  return { data, width: DOC_GRID_WIDTH, height: rows }
}

/** Of the cells in the rectangle, of which there is always one. */
export function meanLuma({ data, width, height }: LumaGrid, rect: CaptureRect): number {
  const left = Math.min(width - 1, Math.max(0, Math.round(rect.x)))
  const top = Math.min(height - 1, Math.max(0, Math.round(rect.y)))
  const columns = Math.max(1, Math.min(width, Math.round(rect.x + rect.width)) - left)
  const rows = Math.max(1, Math.min(height, Math.round(rect.y + rect.height)) - top)
  let sum = 0
  for (let row = top; row < top + rows; row++) {
    for (let column = left; column < left + columns; column++) sum += data[row * width + column]!
  }
  return sum / (columns * rows)
}
