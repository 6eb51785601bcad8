/*
 * Rasterizes a stack of shapes into a PNG. Each shape is a color with a test for whether a point
 * lies in it, and the builders below differ only in that test. draw() asks for the topmost shape
 * at the corners of each pixel, fills the pixel flat where all four agree, and otherwise blends
 * nine samples. Later shapes in the list hide earlier ones.
 */
import { png } from './png'

/** Measures are in heights of the picture. */
export type Shape = { color: string; covers: (x: number, y: number) => boolean }

/** Draws the shapes one over the other; what none covers stays clear. */
export function draw(width: number, height: number, shapes: Shape[]): Buffer {
  // Needs all six digits: "#ff8000" gives 0xff8000, but "#fff" would be read as 0x000fff.
  const colors = shapes.map(({ color }) => parseInt(color.slice(1), 16))
  const topmost = (column: number, row: number) => {
    let layer = shapes.length - 1
    while (layer >= 0 && !shapes[layer]!.covers(column / height, row / height)) layer--
    return layer
  }
  const pixels = Buffer.alloc(width * height * 4)
  const paintEdge = (column: number, row: number, place: number) => {
    const layers = EDGE_SAMPLES.map(([x, y]) => topmost(column + x, row + y))
    const seen = layers.filter((layer) => layer >= 0).map((layer) => colors[layer]!)
    if (!seen.length) return
    const mean = (shift: number) => seen.reduce((sum, color) => sum + ((color >> shift) & 255), 0) / seen.length
    // Clear samples lower the opacity and leave the color alone: 3 covered of 9 give an opacity of
    // 85.
    pixels.set([mean(16), mean(8), mean(0), (seen.length / layers.length) * 255], place)
  }

  // Only pixels whose corners differ hold an edge and are looked at closely.
  let above = Int16Array.from({ length: width + 1 }, (_, column) => topmost(column, 0))
  for (let row = 0; row < height; row++) {
    // These corners serve as the upper ones of the next row, so no corner is tested twice.
    const below = above.map((_, column) => topmost(column, row + 1))
    for (let column = 0; column < width; column++) {
      const layer = above[column]!
      const place = (row * width + column) * 4
      // The flat fill multiplies by 256 because a shift would turn reds from 128 up negative,
      // which writeUInt32BE rejects.
      if (layer !== above[column + 1] || layer !== below[column] || layer !== below[column + 1]) paintEdge(column, row, place)
      else if (layer >= 0) pixels.writeUInt32BE(colors[layer]! * 256 + 255, place)
    }
    above = below
  }
  return png(width, height, pixels)
}

const EDGE_SAMPLES = [0.17, 0.5, 0.83].flatMap((x) => [0.17, 0.5, 0.83].map((y) => [x, y] as const))

export const box = (color: string, left: number, top: number, width: number, height: number): Shape => ({
  color,
  covers: (x, y) => x >= left && x < left + width && y >= top && y < top + height,
})

export const disc = (color: string, cx: number, cy: number, radius: number): Shape => ({
  color,
  covers: (x, y) => (x - cx) ** 2 + (y - cy) ** 2 < radius ** 2,
})

/** Opens to the right. */
export const crescent = (color: string, cx: number, cy: number, radius: number): Shape => ({
  color,
  // A disc minus a smaller one moved right: at radius 1 the cut starts at -0.5, leaving the left
  // side 0.5 thick.
  covers: (x, y) => (x - cx) ** 2 + (y - cy) ** 2 < radius ** 2 && (x - cx - radius * 0.3) ** 2 + (y - cy) ** 2 > (radius * 0.8) ** 2,
})

export function star(color: string, cx: number, cy: number, radius: number, points = 5): Shape {
  const inner = points === 5 ? 0.382 : 0.577
  const step = Math.PI / points
  const corners = Array.from({ length: points * 2 }, (_, at) => {
    const reach = radius * (at % 2 ? inner : 1)
    // Starts at the top and goes clockwise, as y grows downwards.
    return [cx + reach * Math.sin(at * step), cy - reach * Math.cos(at * step)] as const
  })
  return polygon(color, corners)
}

export function polygon(color: string, corners: readonly (readonly [number, number])[]): Shape {
  const xs = corners.map(([x]) => x)
  const ys = corners.map(([, y]) => y)
  const [left, right, top, bottom] = [Math.min(...xs), Math.max(...xs), Math.min(...ys), Math.max(...ys)]
  return {
    color,
    covers: (x, y) => {
      if (x < left || x > right || y < top || y > bottom) return false
      let inside = false
      corners.forEach(([ax, ay], at) => {
        const [bx, by] = corners[(at + 1) % corners.length]!
        // Counts the edges crossed to the right of the point; an odd count means inside. Level
        // edges fail the first test, so by - ay is never zero here.
        if (ay > y !== by > y && x < ((bx - ax) * (y - ay)) / (by - ay) + ax) inside = !inside
      })
      return inside
    },
  }
}
