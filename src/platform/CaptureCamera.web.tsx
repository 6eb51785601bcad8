/*
 * Plays both cameras in the browser: a chosen sight is opened, drawn on a canvas and handed on at
 * a fixed interval. `Lens` owns the canvas, the timer and the controls for photo and torch.
 * `PaperCamera` turns the canvas into a grey frame for `readFrame`, while `FaceCamera` asks
 * `facesIn` for faces. The shared record `cameras` decides what is seen and what fails, and notes
 * which side is on, the torch and the times of reading.
 */
import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState, useSyncExternalStore } from 'react'
import { drawSight, facesIn, openSight, OWN_CAMERA, type Sight } from './camera-sight.web'
import { canvasPicture } from './canvas-picture.web'
import type * as phone from './CaptureCamera'
import { onPlayedChange, played } from './device.web'
import { readFrame } from './frame-reading'
import { seenBy, type HeldAs } from './held-as'

const THINGS = [
  'table',
  'card',
  'card-far',
  'card-near',
  'card-large',
  'card-left',
  'card-right',
  'card-high',
  'card-low',
  'card-on-its-side',
  'dark-card',
  'passport',
  'bill',
]
const PEOPLE = ['nobody', 'face', 'face-far', 'face-near', 'face-cut', 'face-aside', 'face-turned', 'face-asleep', 'two-faces']

/** What either camera sees, how the phone is held, and what fails. `readAt` notes when a frame was read. */
const cameras = played(
  'cameras',
  { back: 'card', front: 'face', heldAs: 'up' as HeldAs, isOn: '', torch: false, torchFails: false, framesFail: false, error: '', readAt: [] as number[] },
  { back: [...THINGS, OWN_CAMERA], front: [...PEOPLE, OWN_CAMERA], heldAs: ['up', 'left', 'right', 'down'] },
)
// Clears the running state, the error and the times. The chosen sights, the posture and the two
// failure switches stay as `played` gave them.
Object.assign(cameras, { isOn: '', torch: false, error: '', readAt: [] })

/**
 * Three to four, as in `FRAME`, so shrinking a picture to a frame does not distort it.
 */
const LENS = { width: 1512, height: 2016 }
const FRAME_MS = 33
const DETECTION_MS = 90

export function PaperCamera<T>({ reader, onRead, onUnreadable, ...lens }: phone.PaperCameraProps<T>) {
  const lastReadAt = useRef(0)
  const onFrame = (canvas: HTMLCanvasElement) => {
    try {
      // Gives the ref the two methods of the synchronizable value that the phone passes to
      // `readFrame`.
      const time = { getDirty: () => lastReadAt.current, setBlocking: (now: number) => void (lastReadAt.current = now) }
      const read = readFrame(frameOf(canvas), reader, time)
      if (!read) return
      cameras.readAt.push(lastReadAt.current)
      onRead(read.result, read.size)
    } catch (error) {
      // An error thrown by `onRead` ends up here as well, not only one from reading the frame.
      onUnreadable(String(error))
    }
  }
  return <Lens {...lens} side="back" everyMs={FRAME_MS} onFrame={onFrame} />
}

export const FaceCamera: typeof phone.FaceCamera = ({ onFaces, ...lens }) => (
  <Lens {...lens} side="front" everyMs={DETECTION_MS} onFrame={(canvas, sight) => onFaces(facesIn(sight, canvas, seenBy('front', cameras.heldAs)))} />
)

type LensProps = Omit<phone.FaceCameraProps, 'onFaces'> & {
  side: 'back' | 'front'
  everyMs: number
  onFrame: (canvas: HTMLCanvasElement, sight: Sight) => void
}

/**
 * `read` has to give a plain value such as a string or boolean: snapshots are compared by
 * identity, and a new object each time would render without end.
 */
const useCameras = <T,>(read: () => T): T => useSyncExternalStore(onPlayedChange, read)

function Lens({ ref, side, isActive, everyMs, onFrame, onError }: LensProps) {
  const canvas = useRef<HTMLCanvasElement>(null)
  const name = useCameras(() => cameras[side])
  const heldAs = useCameras(() => seenBy(side, cameras.heldAs))
  const torch = useCameras(() => cameras.torch)
  const error = useCameras(() => cameras.error)
  const [sight, setSight] = useState<Sight | null>(null)
  const fail = useEffectEvent(onError)
  const frame = useEffectEvent(onFrame)

  useEffect(() => {
    if (!isActive) return
    const opened = openSight(name, side)
    // A sight that opens only after the stop is not shown, but the cleanup below still closes it.
    let isOver = false
    opened.then(
      (seen) => !isOver && setSight(seen),
      (reason) => !isOver && fail(reason),
    )
    cameras.isOn = side
    return () => {
      isOver = true
      setSight(null)
      opened.then(
        ({ close }) => close(),
        () => {},
      )
      Object.assign(cameras, { isOn: '', torch: false })
    }
  }, [isActive, name, side])

  useEffect(() => {
    const lens = canvas.current
    if (!sight || !lens) return
    drawSight(sight, lens, heldAs)
    const timer = setInterval(() => {
      // A still sight keeps its first drawing, yet is handed to `frame` at each tick like a moving
      // one.
      if (!sight.isStill) drawSight(sight, lens, heldAs)
      frame(lens, sight)
    }, everyMs)
    return () => clearInterval(timer)
  }, [sight, heldAs, everyMs])

  useEffect(() => {
    if (error) fail(new Error(error))
  }, [error])

  // Without dependencies the controls are renewed at each render, so a photo goes by the current
  // sight and posture.
  useImperativeHandle(ref, () => ({
    takePhoto: async () => {
      if (!sight || !canvas.current) throw new Error('The camera is not ready')
      // A copy, because the timer may go on drawing over the canvas on the screen.
      const photo = Object.assign(document.createElement('canvas'), LENS)
      photo.getContext('2d')!.drawImage(canvas.current, 0, 0)
      const image = canvasPicture(photo)
      return { image, isTurnedByFlag: false, heldAs, release: image.dispose }
    },
    setTorch: async (isOn) => {
      if (cameras.torchFails) throw new Error('This device has no torch')
      cameras.torch = isOn
    },
  }))

  // Mirrors the display alone; photos and frames are taken from the canvas, whose pixels this
  // leaves as they are.
  const flip = side === 'front' ? 'scaleX(-1)' : undefined
  const style = {
    position: 'absolute',
    inset: 0,
    width: '100%',
    height: '100%',
    objectFit: 'cover',
    transform: flip,
    filter: torch ? 'brightness(1.3)' : undefined,
  } as const
  return <canvas ref={canvas} {...LENS} style={{ ...style, opacity: sight ? 1 : 0 }} />
}

const FRAME = { width: 480, height: 640, bytesPerRow: 512 }

/** As a phone's camera hands it over: rows are padded, and nothing is read before somebody asks. */
function frameOf(canvas: HTMLCanvasElement) {
  const { width, height, bytesPerRow } = FRAME
  const getPixelBuffer = () => {
    const small = Object.assign(document.createElement('canvas'), { width, height })
    const pen = small.getContext('2d', { willReadFrequently: true })!
    pen.drawImage(canvas, 0, 0, width, height)
    const { data } = pen.getImageData(0, 0, width, height)
    const bytes = new Uint8Array(bytesPerRow * height)
    for (let row = 0; row < height; row++) {
      for (let column = 0; column < width; column++) {
        const at = (row * width + column) * 4
        // The weighted sum is cut to a whole number: pure red gives 76.245, stored as 76. The
        // first pixel of the second row is read at 1920 and written at 512, past 32 bytes of
        // padding.
        bytes[row * bytesPerRow + column] = 0.299 * data[at]! + 0.587 * data[at + 1]! + 0.114 * data[at + 2]!
      }
    }
    return bytes.buffer
  }
  const getPlanes = () => {
    if (cameras.framesFail) throw new Error('This camera has no frames')
    return [{ bytesPerRow, getPixelBuffer }]
  }
  return { width, height, getPlanes, dispose: () => {} }
}
