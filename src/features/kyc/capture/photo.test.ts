/*
 * Runs the photo steps on pictures that have a size but no pixels. Each step writes itself to a
 * shared log, and each picture counts in `open` until it is disposed of, so the tests can check
 * the order of the steps and that no picture in between stays in memory. The shared state is reset
 * before each test.
 */
import { beforeEach, expect, test } from 'vitest'
import type { MemoryPicture } from '@/platform/CaptureCamera'
import { downscaleTo, processCapturedPhoto } from './photo'

const log: string[] = []
let fails = ''
let open = 0

/** Notes what happens to it, and how many pictures are still in memory. */
function picture(width: number, height: number): MemoryPicture {
  open++
  const change = async (what: string, nextWidth: number, nextHeight: number) => {
    log.push(what)
    // Thrown before the next picture exists, so a failed step adds nothing to `open`.
    if (fails && what.startsWith(fails)) throw new Error('out of memory')
    return picture(nextWidth, nextHeight)
  }
  return {
    width,
    height,
    rotateAsync: (degrees) => change(`turn ${degrees}`, degrees % 180 ? height : width, degrees % 180 ? width : height),
    cropAsync: (left, top, right, bottom) => change(`cut ${[left, top, right, bottom]}`, right - left, bottom - top),
    resizeAsync: (nextWidth, nextHeight) => change(`shrink ${nextWidth}x${nextHeight}`, nextWidth, nextHeight),
    saveToTemporaryFileAsync: async (format, quality) => {
      log.push(`save ${format} ${quality}`)
      if (fails === 'save') throw new Error('disk full')
      return '/tmp/1.jpg'
    },
    dispose: () => void open--,
  }
}

beforeEach(() => {
  log.length = 0
  fails = ''
  open = 0
})

const FRAMED = { cutout: { x: 45, y: 322, width: 300, height: 200 }, preview: { width: 390, height: 844 } }

test('a photo is set upright, cut, turned and shrunk in this order, and leaves the memory', async () => {
  const image = picture(3900, 8440)
  await expect(processCapturedPhoto({ image, ...FRAMED, rotate: -90, bakeOrientation: true })).resolves.toBe('file:///tmp/1.jpg')
  // At a scale of 0.1 and with margins of 30 and 20 points, the cut is 3600 by 2400. Turned, it is
  // 2400 by 3600, and 2000 / 3600 of that gives 1333 by 2000.
  expect(log).toEqual(['turn 0', 'cut 150,3020,3750,5420', 'turn -90', 'shrink 1333x2000', 'save jpg 80'])
  expect(open, 'the camera still has its own').toBe(1)
})

test('without a frame, held upright and small enough, it is only saved', async () => {
  // A full turn counts as none, and a side of 2000 is just within the bound.
  await processCapturedPhoto({ image: picture(2000, 1500), rotate: 360 })
  expect(log).toEqual(['save jpg 80'])
})

test.each(['cut', 'turn', 'shrink', 'save'])('a failure to %s releases all that was made', async (step) => {
  fails = step
  await expect(processCapturedPhoto({ image: picture(3900, 8440), ...FRAMED, rotate: 90 })).rejects.toThrow()
  expect(open).toBe(1)
})

test('the longest side ends at 2000', () => {
  expect(downscaleTo({ width: 2700, height: 1916 })).toEqual({ width: 2000, height: 1419 })
  expect(downscaleTo({ width: 2000, height: 1419 })).toBeNull()
})
