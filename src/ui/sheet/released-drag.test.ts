/*
 * Pins down what becomes of a sheet when a drag ends: it closes, or it rests at a given height. A
 * fixed sheet knows one height, a resizable one full and half.
 */
import { expect, test } from 'vitest'
import { releasedDrag } from './released-drag'

// 35 % of 400 is 140, which still stays, so the limit itself does not close.
test.each([
  ['stays short of 35 % of its height', 400, 140, 0, { restAt: 400 }],
  ['closes beyond it', 400, 141, 0, 'close'],
  ['closes when flicked', 1000, 10, 1401, 'close'],
  ['stays when the flick is too slow', 1000, 10, 1300, { restAt: 1000 }],
  ['stays when flicked upward from far below', 400, 200, -1000, { restAt: 400 }],
] as const)('a fixed sheet %s', (_, panelHeight, dragY, velocity, becomes) => {
  expect(releasedDrag({ dragY, velocity, panelHeight })).toEqual(becomes)
})

// In sight is the height less the drag: 800 - 540 = 260 rests at half, while 800 - 541 and 400 -
// 141 both leave 259 and close.
test.each([
  ['500 of 800 in sight: half', 800, 300, 0, { restAt: 400 }],
  ['600 of 800 in sight: full', 800, 200, 0, { restAt: 800 }],
  ['260 in sight: half', 800, 540, 0, { restAt: 400 }],
  ['below 260: closed', 800, 541, 0, 'close'],
  ['from half height, pushed a little: half again', 400, 100, 0, { restAt: 400 }],
  ['from half height, pushed away', 400, 141, 0, 'close'],
  ['flicked away from full height', 800, 10, 1401, 'close'],
] as const)('a resizable sheet with %s', (_, sheetHeight, dragY, velocity, becomes) => {
  expect(releasedDrag({ dragY, velocity, panelHeight: sheetHeight, detents: { sheetHeight, fullHeight: 800 } })).toEqual(becomes)
})
