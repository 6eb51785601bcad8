import { create } from 'qrcode'

export const QR_SIZE = 221
/** The logo's tile hides nearly all that the code can mend: a larger one makes it unreadable. */
export const QR_LOGO_SIZE = 78
export const QR_LOGO_OFFSET = (QR_SIZE - QR_LOGO_SIZE) / 2

const FINDER = 7

export type QrPill = { x: number; y: number; w: number; h: number; r: number }
export type QrEye = { cx: number; cy: number; cell: number }
export type QrLayout = { pills: QrPill[]; eyes: QrEye[] }

/** Rounded bars for the dark modules, and three round eyes. Throws when no code can hold the text, or when it is empty. */
export function buildQrLayout(text: string): QrLayout {
  const { modules } = create(text, { errorCorrectionLevel: 'H' })
  const { size } = modules
  const cell = QR_SIZE / size
  const inset = 0.075 * cell
  const h = cell - 2 * inset

  const inFinder = (row: number, column: number) =>
    (row < FINDER && (column < FINDER || column >= size - FINDER)) || (row >= size - FINDER && column < FINDER)
  const nearMiddle = (at: number) => Math.abs((at + 0.5) * cell - QR_SIZE / 2) < (QR_LOGO_SIZE + cell) / 2
  const isDrawn = (row: number, column: number) =>
    column < size && modules.get(row, column) > 0 && !inFinder(row, column) && !(nearMiddle(row) && nearMiddle(column))

  const pills: QrPill[] = []
  for (let row = 0; row < size; row++) {
    for (let column = 0; column < size; column++) {
      const start = column
      while (isDrawn(row, column)) column++
      if (column > start) {
        pills.push({ x: start * cell + inset, y: row * cell + inset, w: (column - start) * cell - 2 * inset, h, r: h / 2 })
      }
    }
  }

  const near = (FINDER / 2) * cell
  const far = QR_SIZE - near
  return {
    pills,
    eyes: [
      { cx: near, cy: near, cell },
      { cx: far, cy: near, cell },
      { cx: near, cy: far, cell },
    ],
  }
}
