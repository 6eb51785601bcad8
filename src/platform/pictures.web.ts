/*
 * Plays the phone's way to pictures with the browser's file chooser and a drawn permission dialog.
 * Requests keep their answer in `permissions` and translate it for the caller; the two pickers do
 * not look at it. A square picture is cropped on a canvas and gets an object URL, a whole one goes
 * into a temporary file.
 */
import { chooseFile } from './choose-file.web'
import { played } from './device.web'
import { writeTemporaryFile } from './memory-files.web'
import type * as phone from './pictures'
import { ANSWERS, answerTo, type Answer } from './played-permission.web'

/** The app has one permission for the camera, whatever it does with it. */
export const permissions = played<Record<phone.PictureSource, Answer>>('pictures', { camera: 'ask', gallery: 'ask' }, { camera: ANSWERS, gallery: ANSWERS })

/**
 * `askAgain` is still a plain refusal, since the next request opens the dialog once more; only
 * `refused` is final.
 */
const MEANT = { ask: 'refused', askAgain: 'refused', granted: 'granted', refused: 'refusedForGood' } as const

const QUESTIONS = { camera: 'Ulvera would like to use the camera', gallery: 'Ulvera would like to see your photos' }

export const requestPicturePermission: typeof phone.requestPicturePermission = async (source) => {
  permissions[source] = await answerTo(permissions[source], QUESTIONS[source])
  return MEANT[permissions[source]]
}

export const pickSquarePicture: typeof phone.pickSquarePicture = async (source) => {
  const file = await chooseFile({ accept: 'image/*', ...(source === 'camera' && { capture: 'environment' }) })
  if (!file) return null
  const picture = await middleSquare(file)
  return { address: URL.createObjectURL(picture), mimeType: picture.type || undefined, bytes: picture.size }
}

export const pickWholePicture: typeof phone.pickWholePicture = async () => {
  const file = await chooseFile({ accept: 'image/*' })
  return file && { address: writeTemporaryFile(file.name, file), mimeType: file.type || undefined, bytes: file.size }
}

const DRAWN = ['image/jpeg', 'image/png', 'image/webp']

/** What the browser cannot draw in its own form stays as it is. */
async function middleSquare(file: File): Promise<Blob> {
  const image = DRAWN.includes(file.type) ? await createImageBitmap(file).catch(() => null) : null
  if (!image) return file
  const side = Math.min(image.width, image.height)
  const canvas = Object.assign(document.createElement('canvas'), { width: side, height: side })
  // The offsets centre the picture: 400 by 300 gives a side of 300 and starts at -50, 0, which
  // cuts 50 from the left and the right.
  canvas.getContext('2d')!.drawImage(image, (side - image.width) / 2, (side - image.height) / 2)
  // toBlob gives null when it cannot encode, and then the uncropped file is used. PNG ignores the
  // quality.
  return new Promise((resolve) => canvas.toBlob((square) => resolve(square ?? file), file.type, 0.8))
}
