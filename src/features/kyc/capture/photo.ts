import type { MemoryPicture } from '@/platform/CaptureCamera'
import type { HeldAs } from '@/platform/held-as'
import { coverCropRect, type CaptureRect, type Size } from './cover-crop'

export const KYC_CROP_MARGIN_RATIO = 0.1
export const KYC_PHOTO_MAX_SIDE = 2000
export const KYC_PHOTO_QUALITY = 0.8

const UPRIGHT = { up: 0, left: 90, right: -90, down: 180 }

/** How far a picture is turned, clockwise, that was taken with the phone held so. */
export const uprightDegrees = (held: HeldAs): number => UPRIGHT[held]

/** null: it is small enough. */
export function downscaleTo({ width, height }: Size, bound = KYC_PHOTO_MAX_SIDE): Size | null {
  const factor = bound / Math.max(width, height)
  return factor >= 1 ? null : { width: Math.round(width * factor), height: Math.round(height * factor) }
}

type CapturedPhoto = {
  image: MemoryPicture
  /** The frame on the screen, and the size of the view that the camera's picture covers. */
  cutout?: CaptureRect
  preview?: Size
  /** In degrees, after the cut. */
  rotate?: number
  /** For a picture whose pixels lie on their side and only say so. */
  bakeOrientation?: boolean
}

/** Cuts the photo to its frame, turns it upright and shrinks it. Gives the address of a JPEG file. */
export async function processCapturedPhoto({ image, cutout, preview, rotate = 0, bakeOrientation = false }: CapturedPhoto): Promise<string> {
  const made: MemoryPicture[] = []
  let picture = image
  const change = async (next: Promise<MemoryPicture>) => {
    picture = await next
    made.push(picture)
  }
  try {
    if (bakeOrientation) await change(picture.rotateAsync(0, false))
    if (cutout && preview) {
      const { x, y, width, height } = coverCropRect(cutout, preview, picture, KYC_CROP_MARGIN_RATIO)
      await change(picture.cropAsync(x, y, x + width, y + height))
    }
    if (rotate % 360 !== 0) await change(picture.rotateAsync(rotate, false))
    const smaller = downscaleTo(picture)
    if (smaller) await change(picture.resizeAsync(smaller.width, smaller.height))
    const path = await picture.saveToTemporaryFileAsync('jpg', KYC_PHOTO_QUALITY * 100)
    return /^[a-z]+:/.test(path) ? path : `file://${path}`
  } finally {
    made.reverse().forEach((one) => one.dispose())
  }
}
