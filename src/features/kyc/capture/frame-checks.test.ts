/*
 * Pins down the limits of the document and face checks, the way from the screen to the picture,
 * and the sampling of the grid, often with one value right at a limit and one just past it.
 * Documents are drawn as rectangles of brightness straight into a grid, so those cases need
 * neither camera nor sampling. Face cases change single fields of one good sample, so that the
 * expected reason can be traced to that change.
 */
import { expect, test } from 'vitest'
import { coverCropRect, type CaptureRect } from './cover-crop'
import { checkDocument, guideDocument } from './document-check'
import { checkFace, type FaceSample } from './face-check'
import { judgeFaces } from './judgement'
import { sampleLumaGrid, type LumaGrid } from './luma-grid'

/**
 * The size of the grid that a picture of 256 by 342 pixels gives.
 */
const WIDTH = 128
const HEIGHT = 171
/**
 * Centred on (64, 80), the point around which `around` places its rectangles.
 */
const FRAME = { x: 39, y: 60, width: 50, height: 40 }

/** Rectangles on a surface, with a little grain. */
function seen(things: readonly CaptureRect[], paper = 190, surface = 70): LumaGrid {
  const isOn = (x: number, y: number) => things.some((thing) => x >= thing.x && x < thing.x + thing.width && y >= thing.y && y < thing.y + thing.height)
  // The grain runs from -2 to 2 and depends on the index alone, so each run sees the same cells.
  const cell = (_: unknown, at: number) => (isOn(at % WIDTH, Math.floor(at / WIDTH)) ? paper : surface) + ((at * 7) % 5) - 2
  return { data: Uint8Array.from({ length: WIDTH * HEIGHT }, cell), width: WIDTH, height: HEIGHT }
}

const around = (width: number, height: number, dx = 0, dy = 0): CaptureRect => ({ x: 64 + dx - width / 2, y: 80 + dy - height / 2, width, height })

// Against the frame of 50 by 40, 65 / 40 = 1.625 is exactly the widest shape allowed. An offset of
// 6 is 0.12 and passes, 7 is 0.14 and does not. With -10 across and 8 down both ratios are 0.2,
// and the horizontal wins.
test.each<[string, CaptureRect[], string]>([
  ['nothing', [], 'searching'],
  ['one that is far away', [around(36, 28)], 'closer'],
  ['one that lies across', [around(40, 50)], 'rotate'],
  ['one that is just not too wide', [around(65, 40)], 'align'],
  ['one over both sides of the picture', [{ x: 0, y: 62, width: 128, height: 85 }], 'back'],
  ['one over the right side only', [{ x: 70, y: 50, width: 58, height: 45 }], 'left'],
  ['one over the upper side only', [{ x: 20, y: 0, width: 90, height: 85 }], 'down'],
  ['one a little to the right', [around(50, 40, 6)], 'align'],
  ['one further to the right', [around(50, 40, 7)], 'left'],
  ['one as far to the left as down', [around(50, 40, -10, 8)], 'right'],
  ['one that is too low', [around(50, 40, 0, 8)], 'up'],
])('a document: %s', (_, things, advice) => {
  expect(guideDocument(seen(things), FRAME)).toBe(advice)
  expect(guideDocument(seen(things, 60, 180), FRAME), 'a dark one on a light table').toBe(advice)
})

test('a document is ready when each edge lies in its band, bright or dark', () => {
  const fits = [around(48, 38)]
  expect(checkDocument(seen(fits), FRAME)).toEqual({ ok: true })
  expect(checkDocument(seen(fits, 60, 180), FRAME)).toEqual({ ok: true })
  // Only about 4 steps of brightness apart, where 8 are needed.
  expect(checkDocument(seen(fits, 74, 70), FRAME)).toEqual({ ok: false, reason: 'searching' })
  // On the right it ends in one eighth of the edge only.
  const overhang = { x: 89, y: 65, width: 20, height: 40 }
  expect(checkDocument(seen([FRAME, overhang]), FRAME)).toEqual({ ok: false, reason: 'align' })
})

const SQUARE = { x: 100, y: 100, width: 200, height: 200 }
/**
 * Yaw, pitch and the left eye lie exactly on their limits. The right eye is left out, which must
 * not count as closed.
 */
const FACE: FaceSample = { bounds: { x: 140, y: 130, width: 120, height: 140 }, yawAngle: 12, pitchAngle: -12, rollAngle: 0, leftEyeOpenProbability: 0.4 }

test.each<[string, Partial<FaceSample>, string | null]>([
  ['a good one, turned as far as it may be', {}, null],
  ['half as high as the frame', { bounds: { x: 150, y: 150, width: 90, height: 100 } }, null],
  ['lower than that', { bounds: { x: 150, y: 150, width: 90, height: 99 } }, 'too-far'],
  ['higher than the frame', { bounds: { x: 110, y: 90, width: 180, height: 201 } }, 'too-close'],
  ['over its edge', { bounds: { x: 181, y: 130, width: 120, height: 140 } }, 'outside-frame'],
  ['touching its edge', { bounds: { x: 180, y: 130, width: 120, height: 140 } }, 'off-centre'],
  ['turned further', { yawAngle: -12.1 }, 'turned'],
  ['with one eye closed', { rightEyeOpenProbability: 0.39 }, 'eyes-closed'],
])('a face: %s', (_, change, reason) => {
  expect(checkFace([{ ...FACE, ...change }], SQUARE)).toEqual(reason ? { ok: false, reason } : { ok: true })
})

test('of two faces neither counts, and before the frame is measured there is none', () => {
  expect(checkFace([FACE, FACE], SQUARE)).toMatchObject({ reason: 'multiple-faces' })
  // No layout is passed, so even a good face has no frame to be held against.
  expect(judgeFaces([{ ...FACE, frameWidth: 400, frameHeight: 400 }])).toBe('no-face')
})

test('the frame is found again in a picture that covers the screen', () => {
  const hole = { x: 45, y: 322, width: 300, height: 200 }
  const screen = { width: 390, height: 844 }
  // The picture is twice as large as the screen, so a point is two pixels and nothing hangs over.
  expect(coverCropRect(hole, screen, { width: 780, height: 1688 })).toEqual({ x: 90, y: 644, width: 600, height: 400 })
  // A tenth of 300 adds 30 points on each side: x is (45 - 30) * 2 = 30, and the width is (300 +
  // 60) * 2 = 720.
  expect(coverCropRect(hole, screen, { width: 780, height: 1688 }, 0.1)).toEqual({ x: 30, y: 604, width: 720, height: 480 })
  // Wider than the screen, it loses both its sides.
  expect(coverCropRect(hole, screen, { width: 1266, height: 1688 })).toEqual({ x: 333, y: 644, width: 600, height: 400 })
  // Clipped on three sides: from -20 to 0 on the left, from 480 to 390 on the right and from 900
  // to 844 at the bottom.
  expect(coverCropRect({ x: -20, y: 800, width: 500, height: 100 }, screen, { width: 390, height: 844 })).toEqual({ x: 0, y: 800, width: 390, height: 44 })
})

test('cells are taken from rows that are longer than the picture is wide', () => {
  const [width, height, bytesPerRow] = [256, 342, 300]
  // The 44 bytes of padding after each row hold 99. Every second pixel is sampled, all of them
  // even numbers, so a 99 among the cells could only come from the padding.
  const bytes = Uint8Array.from({ length: bytesPerRow * height }, (_, at) => (at % bytesPerRow < width ? at % bytesPerRow : 99))
  const grid = sampleLumaGrid({ width, height, bytesPerRow, bytes })
  expect([grid.width, grid.height]).toEqual([128, 171])
  expect(grid.data.slice(-128)).toEqual(Uint8Array.from({ length: 128 }, (_, column) => column * 2))
})
