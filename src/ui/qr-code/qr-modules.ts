import { create, type QRCodeErrorCorrectionLevel } from 'qrcode'
import { logWarning } from '@/platform/log'

const FINDER = 7

export type QrEye = { cx: number; cy: number; cell: number }

export type QrModules = {
  /** Modules on each side. */
  count: number
  /** The side of one. */
  cell: number
  /** The eyes are drawn by themselves, and no module of theirs is dark. */
  isDark: (row: number, column: number) => boolean
  eyes: QrEye[]
}

/** Throws when no code can hold the text, or when it is empty. */
export function qrModulesOf(text: string, level: QRCodeErrorCorrectionLevel, side: number): QrModules {
  const { modules } = create(text, { errorCorrectionLevel: level })
  const { size: count } = modules
  const cell = side / count
  const isInEye = (row: number, column: number) => (row < FINDER && (column < FINDER || column >= count - FINDER)) || (row >= count - FINDER && column < FINDER)
  const near = (FINDER / 2) * cell
  const far = side - near
  return {
    count,
    cell,
    isDark: (row, column) => column < count && modules.get(row, column) > 0 && !isInEye(row, column),
    eyes: [
      { cx: near, cy: near, cell },
      { cx: far, cy: near, cell },
      { cx: near, cy: far, cell },
    ],
  }
}

/** Nothing for a text that no code can hold. */
export function drawable<Layout>(build: () => Layout): Layout | null {
  try {
    return build()
  } catch (error) {
    logWarning('[qr] value cannot be encoded', error)
    return null
  }
}
