/** In the units of what it lies on: points, pixels or cells. */
export type CaptureRect = { x: number; y: number; width: number; height: number }
export type Size = { width: number; height: number }

/** Where the frame lies, relative to the view that the camera's picture fills. */
export type CaptureLayout = { hole: CaptureRect; root: Size }

/**
 * The part of a picture that lies under `cutout` when the picture covers `preview` and loses what hangs over.
 * `margin` widens it on each side by that fraction of its own size.
 */
export function coverCropRect(cutout: CaptureRect, preview: Size, image: Size, margin = 0): CaptureRect {
  const scale = Math.max(preview.width / image.width, preview.height / image.height)
  const overhangX = (image.width * scale - preview.width) / 2
  const overhangY = (image.height * scale - preview.height) / 2
  const marginX = cutout.width * margin
  const marginY = cutout.height * margin
  const pixel = (points: number) => Math.round(points / scale)
  const x = Math.max(0, pixel(cutout.x - marginX + overhangX))
  const y = Math.max(0, pixel(cutout.y - marginY + overhangY))
  const right = Math.min(image.width, pixel(cutout.x + cutout.width + marginX + overhangX))
  const bottom = Math.min(image.height, pixel(cutout.y + cutout.height + marginY + overhangY))
  return { x, y, width: Math.max(1, right - x), height: Math.max(1, bottom - y) }
}
