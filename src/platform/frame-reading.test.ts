/*
 * Follows one reader through a good frame, one too soon, one without width and one whose reading
 * throws. The frames share the time of the last reading and a count of those still open.
 */
import { expect, test } from 'vitest'
import { readFrame } from './frame-reading'

test('frames are read at most every 120 ms, and each is released', () => {
  let time = 0
  let open = 0
  const lastReadAt = { getDirty: () => time, setBlocking: (now: number) => void (time = now) }
  const frame = (width = 4) => {
    open++
    return {
      width,
      height: 1,
      // The row is 8 bytes long for a picture 4 wide; the reported size must come from the frame.
      getPlanes: () => [{ width: 8, height: 1, bytesPerRow: 8, getPixelBuffer: () => Uint8Array.of(1, 2, 3, 4, 0, 0, 0, 0).buffer }],
      dispose: () => void open--,
    }
  }
  const reader = { everyMs: 120, read: ({ bytes }: { bytes: Uint8Array }) => bytes[3] }
  expect(readFrame(frame(), reader, lastReadAt)).toEqual({ result: 4, size: { width: 4, height: 1 } })
  expect(readFrame(frame(), reader, lastReadAt), 'too soon').toBeNull()
  // Moves the last reading back, so the next is due without waiting.
  time -= 120
  expect(readFrame(frame(0), reader, lastReadAt), 'without a picture').toBeNull()
  // Needed again, since the frame without a picture also set the time.
  time -= 120
  const broken = () =>
    readFrame(
      frame(),
      {
        everyMs: 120,
        read: () => {
          throw new Error('no worklet')
        },
      },
      lastReadAt,
    )
  expect(broken).toThrow('no worklet')
  expect(open).toBe(0)
})
