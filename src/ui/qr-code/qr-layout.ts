import { qrModulesOf, type QrEye } from './qr-modules'

export const QR_SIZE = 221
/** The logo's tile hides nearly all that the code can mend: a larger one makes it unreadable. */
export const QR_LOGO_SIZE = 78
export const QR_LOGO_OFFSET = (QR_SIZE - QR_LOGO_SIZE) / 2

export type QrPill = { x: number; y: number; w: number; h: number; r: number }
export type QrLayout = { pills: QrPill[]; eyes: QrEye[] }

/** Rounded bars for the dark modules, and three round eyes. */
export function buildQrLayout(text: string): QrLayout {
  const { count, cell, isDark, eyes } = qrModulesOf(text, 'H', QR_SIZE)
  const inset = 0.075 * cell
  const h = cell - 2 * inset

  const nearMiddle = (at: number) => Math.abs((at + 0.5) * cell - QR_SIZE / 2) < (QR_LOGO_SIZE + cell) / 2
  const isDrawn = (row: number, column: number) => isDark(row, column) && !(nearMiddle(row) && nearMiddle(column))

  const pills: QrPill[] = []
  for (let row = 0; row < count; row++) {
    for (let column = 0; column < count; column++) {
      const start = column
      while (isDrawn(row, column)) column++
      if (column > start) {
        pills.push({ x: start * cell + inset, y: row * cell + inset, w: (column - start) * cell - 2 * inset, h, r: h / 2 })
      }
    }
  }
  return { pills, eyes }
}
