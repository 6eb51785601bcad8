/*
 * Offers a canvas as a picture that can be turned, cropped, resized and saved as a JPEG. Every
 * change paints onto a new canvas and leaves the old one as it was, so each picture in a chain has
 * to be disposed of by itself. Disposing sets the canvas to no size, and a width of 0 is how later
 * changes know that it was released.
 */
import type { MemoryPicture } from './CaptureCamera'
import { writeTemporaryFile } from './memory-files.web'

let saved = 0

const canvasOf = (width: number, height: number) => Object.assign(document.createElement('canvas'), { width, height })

/** A picture in memory, as a phone's library of pictures has it. */
export function canvasPicture(canvas: HTMLCanvasElement): MemoryPicture {
  const draw = (width: number, height: number, paint: (pen: CanvasRenderingContext2D) => void) => {
    if (!canvas.width) throw new Error('This picture has been released')
    const next = canvasOf(Math.round(width), Math.round(height))
    paint(next.getContext('2d')!)
    return Promise.resolve(canvasPicture(next))
  }
  return {
    width: canvas.width,
    height: canvas.height,
    rotateAsync: async (degrees) => {
      // A quarter turn makes 400 by 300 into 300 by 400, while a half turn keeps the measures.
      const isOnSide = degrees % 180 !== 0
      const [width, height] = isOnSide ? [canvas.height, canvas.width] : [canvas.width, canvas.height]
      return draw(width, height, (pen) => {
        pen.translate(width / 2, height / 2)
        pen.rotate((degrees * Math.PI) / 180)
        pen.drawImage(canvas, -canvas.width / 2, -canvas.height / 2)
      })
    },
    cropAsync: async (left, top, right, bottom) => draw(right - left, bottom - top, (pen) => pen.drawImage(canvas, -left, -top)),
    resizeAsync: async (width, height) => draw(width, height, (pen) => pen.drawImage(canvas, 0, 0, width, height)),
    saveToTemporaryFileAsync: async (_, quality) => {
      // The quality arrives in percent and toBlob wants 0 to 1, so 80 becomes 0.8. A canvas
      // without size gives null, so saving a released picture fails as well.
      const file = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', quality / 100))
      if (!file) throw new Error('This picture cannot be saved')
      return writeTemporaryFile(`photo-${++saved}.jpg`, file)
    },
    dispose: () => void Object.assign(canvas, { width: 0, height: 0 }),
  }
}
