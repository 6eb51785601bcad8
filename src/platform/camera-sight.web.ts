/*
 * Gives the played camera something to see, a scene drawn by the backend or the browser's own
 * camera, and lays it over the lens. Both sources end in the same record, whose close function has
 * to be called to let go of the object URL or the camera. Drawing and finding faces use the same
 * matrix, so the bounds fit the drawn picture as long as both are given the same lens and the same
 * way of holding.
 */
import type { DetectedFace } from './CaptureCamera'
import type { HeldAs } from './held-as'
import { settings } from './settings.web'

/** In place of a picture of the sandbox. */
export const OWN_CAMERA = 'own camera'

type SeenFace = Omit<DetectedFace, 'frameWidth' | 'frameHeight'>

export type Sight = {
  picture: HTMLImageElement | HTMLVideoElement
  width: number
  height: number
  isStill: boolean
  faces: SeenFace[]
  close: () => void
}

export const openSight = (name: string, side: 'back' | 'front'): Promise<Sight> => (name === OWN_CAMERA ? openOwnCamera(side) : openScene(name))

async function openScene(name: string): Promise<Sight> {
  const answer = await fetch(`${settings.apiUrl}/media/camera/${encodeURIComponent(name)}`)
  if (!answer.ok) throw new Error(`The camera cannot see "${name}"`)
  const drawing = await answer.text()
  const address = URL.createObjectURL(new Blob([drawing], { type: 'image/svg+xml' }))
  const picture = Object.assign(new Image(), { src: address })
  // The size read below is known only once the image has loaded.
  await picture.decode()
  // The faces are JSON in the data-faces attribute of the drawing's root element, measured in the
  // picture's own pixels. A drawing without it has none.
  const { faces = '[]' } = new DOMParser().parseFromString(drawing, 'image/svg+xml').documentElement.dataset
  const { naturalWidth: width, naturalHeight: height } = picture
  return { picture, width, height, isStill: true, faces: JSON.parse(faces) as SeenFace[], close: () => URL.revokeObjectURL(address) }
}

async function openOwnCamera(side: 'back' | 'front'): Promise<Sight> {
  const stream = await navigator.mediaDevices.getUserMedia({ video: { facingMode: side === 'front' ? 'user' : 'environment', width: 1920 } })
  const picture = Object.assign(document.createElement('video'), { srcObject: stream, muted: true, playsInline: true })
  // A video reports a size of 0 by 0 until its stream has loaded, so the size is read after this.
  await picture.play()
  const close = () => stream.getTracks().forEach((track) => track.stop())
  return { picture, width: picture.videoWidth, height: picture.videoHeight, isStill: false, faces: [], close }
}

const TILT: Record<HeldAs, number> = { up: 0, left: -90, right: 90, down: 180 }

/** Where the world's pixels land on the lens of a phone that is held so. The lens is filled, and loses what hangs over. */
function lensMatrix({ width, height }: Sight, lens: { width: number; height: number }, heldAs: HeldAs): DOMMatrix {
  const tilt = TILT[heldAs]
  // On its side the picture swaps its measures: 1920 by 1080 counts as 1080 by 1920, and fills a
  // lens of 540 by 960 at a scale of 0.5.
  const [seenWidth, seenHeight] = tilt % 180 ? [height, width] : [width, height]
  const scale = Math.max(lens.width / seenWidth, lens.height / seenHeight)
  // A point goes through these steps from the last to the first: the picture's middle moves to the
  // origin, is scaled and turned there, and then moves to the middle of the lens.
  return new DOMMatrix()
    .translate(lens.width / 2, lens.height / 2)
    .rotate(tilt)
    .scale(scale)
    .translate(-width / 2, -height / 2)
}

export function drawSight(sight: Sight, lens: HTMLCanvasElement, heldAs: HeldAs): void {
  const pen = lens.getContext('2d')!
  pen.setTransform(lensMatrix(sight, lens, heldAs))
  pen.drawImage(sight.picture, 0, 0, sight.width, sight.height)
  pen.resetTransform()
}

export function facesIn(sight: Sight, lens: { width: number; height: number }, heldAs: HeldAs): DetectedFace[] {
  const matrix = lensMatrix(sight, lens, heldAs)
  return sight.faces.map((face) => {
    const { x, y, width, height } = face.bounds
    const [from, to] = [matrix.transformPoint({ x, y }), matrix.transformPoint({ x: x + width, y: y + height })]
    // A turn can swap the corners: at 180 degrees the top left one lands at the bottom right. The
    // smaller coordinates and the absolute differences keep the bounds upright.
    const bounds = { x: Math.min(from.x, to.x), y: Math.min(from.y, to.y), width: Math.abs(to.x - from.x), height: Math.abs(to.y - from.y) }
    return { ...face, bounds, rollAngle: face.rollAngle + TILT[heldAs], frameWidth: lens.width, frameHeight: lens.height }
  })
}
