// @vitest-environment jsdom
import { cleanup, render } from '@testing-library/react'
import { afterEach, expect, test, vi } from 'vitest'
import { DepositQrCode } from './DepositQrCode'
import { buildQrLayout, QR_LOGO_OFFSET, QR_LOGO_SIZE, QR_SIZE } from './qr-layout'

afterEach(cleanup)

type Area = { x: number; y: number; w: number; h: number }
/**
 * Strict comparisons: areas that only touch along an edge do not meet.
 */
const meet = (a: Area, b: Area) => a.x < b.x + b.w && b.x < a.x + a.w && a.y < b.y + b.h && b.y < a.y + a.h

// Of 221 across 25 modules each cell is 8.84: a bar is 0.85 of that, 7.514, and an eye's centre
// lies 3.5 cells in, at 30.94.
test.each([
  [25, 'ulvera:ada', 7.514, 30.94],
  [33, 'https://ulvera.test/pay/ada', 5.692, 23.44],
])('in a code of %i modules a side, bars keep clear of the eyes and the logo', (modules, text, height, eye) => {
  const { pills, eyes } = buildQrLayout(text)
  expect(pills[0]!.h).toBeCloseTo(height, 3)
  expect(eyes[0]!.cx).toBeCloseTo(eye, 2)

  // An eye takes seven modules a side, 61.88 in the smaller code.
  const finder = (7 * QR_SIZE) / modules
  const kept = [
    { x: QR_LOGO_OFFSET, y: QR_LOGO_OFFSET, w: QR_LOGO_SIZE, h: QR_LOGO_SIZE },
    ...eyes.map(({ cx, cy }) => ({ x: cx - finder / 2, y: cy - finder / 2, w: finder, h: finder })),
  ]
  // Compares the offending bars themselves with an empty list, so a failure shows where they lie.
  expect(pills.filter((bar) => kept.some((area) => meet(bar, area)))).toEqual([])
})

// At level H a code holds at most 1273 bytes, and each lower-case x takes one, so 1274 is the
// first length that fails.
test.each([
  ['empty', ''],
  ['too long', 'x'.repeat(1274)],
])('a value that is %s is tried once and leaves an empty square of the same size', (_, value) => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {})
  const { container, rerender } = render(<DepositQrCode value={value} />)
  // The same value again must come from the memo; encoding it anew would warn a second time.
  rerender(<DepositQrCode value={value} />)
  expect(warn).toHaveBeenCalledTimes(1)
  const square = container.firstElementChild!
  expect(square.childElementCount).toBe(0)
  expect(getComputedStyle(square)).toMatchObject({ width: '221px', height: '221px' })
})
