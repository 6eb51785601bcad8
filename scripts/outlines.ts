/** A closed outline as the animation's format has it: points, each with the handles of the curves that come and go. */
export type Outline = { c: true; v: number[][]; i: number[][]; o: number[][] }

/**
 * How many numbers one use of a command takes. A command that is not listed makes `outlinesOf`
 * throw.
 */
const COUNTS: Record<string, number> = { M: 2, L: 2, H: 1, V: 1, C: 6, A: 7, Z: 0 }

/** Reads the path of a drawing. Arcs become curves. */
export function outlinesOf(path: string): Outline[] {
  const outlines: Outline[] = []
  let outline: Outline
  let [x, y] = [0, 0]

  // A straight line is a curve whose two handles have no length.
  const lineTo = (toX: number, toY: number) => curveTo(x, y, toX, toY, toX, toY)
  const curveTo = (x1: number, y1: number, x2: number, y2: number, toX: number, toY: number) => {
    // Handles are kept relative to their own points. The first belongs to the point before, whose
    // outgoing handle was [0, 0] until now.
    outline.o[outline.o.length - 1] = [x1 - x, y1 - y]
    outline.v.push([toX, toY])
    outline.i.push([x2 - toX, y2 - toY])
    outline.o.push([0, 0])
    ;[x, y] = [toX, toY]
  }

  for (const [, letter, rest] of path.matchAll(/([a-z])([^a-z]*)/gi)) {
    const command = letter!.toUpperCase()
    const isRelative = letter !== command
    const numbers = readNumbers(rest!, command === 'A')
    const size = COUNTS[command]
    if (size === undefined) throw new Error(`This path has a command that is not read: ${letter}`)
    // Numbers left over repeat the command: `L1 2 3 4` draws two lines. Z has no numbers, yet must
    // run once, and `|| 1` then ends the loop.
    for (let at = 0; at === 0 || at < numbers.length; at += size || 1) {
      const [dx, dy] = isRelative ? [x, y] : [0, 0]
      const given = numbers.slice(at, at + size)
      // Even places are x and odd ones y, which holds for M, L and C. H, V and A do not fit this
      // and use `given`.
      const points = given.map((value, place) => value + (place % 2 ? dy : dx))
      if (command === 'M' && at === 0) {
        ;[x, y] = points as [number, number]
        outline = { c: true, v: [[x, y]], i: [[0, 0]], o: [[0, 0]] }
        outlines.push(outline)
      } else if (command === 'M' || command === 'L') lineTo(points[0]!, points[1]!)
      else if (command === 'H') lineTo(given[0]! + dx, y)
      else if (command === 'V') lineTo(x, given[0]! + dy)
      else if (command === 'C') curveTo(...(points as [number, number, number, number, number, number]))
      else if (command === 'A') arcCurves(x, y, given[0]!, given[3]!, given[4]!, given[5]! + dx, given[6]! + dy).forEach((curve) => curveTo(...curve))
      else [x, y] = outline!.v[0] as [number, number]
    }
  }
  return outlines
}

/** The flags of an arc may stand without anything between them. */
function readNumbers(text: string, isArc: boolean): number[] {
  // The sticky flag allows a match only at `lastIndex`, so nothing unreadable is skipped. `.5.5`
  // gives two numbers.
  const number = /-?(?:\d*\.\d+|\d+)/y
  const numbers: number[] = []
  for (let at = 0; at < text.length;) {
    if (/[\s,]/.test(text[at]!)) {
      at += 1
      continue
    }
    // Places 3 and 4 of each seven are flags of one digit: in `5 5 0 0110 0`, `0110` is read as 0,
    // 1 and 10.
    if (isArc && [3, 4].includes(numbers.length % 7)) {
      numbers.push(Number(text[at]))
      at += 1
      continue
    }
    number.lastIndex = at
    const found = number.exec(text)
    if (!found) throw new Error(`This path cannot be read: ${text}`)
    numbers.push(Number(found[0]))
    at = number.lastIndex
  }
  return numbers
}

type Curve = [number, number, number, number, number, number]

/** The logo has arcs of circles only. */
function arcCurves(x: number, y: number, radius: number, isLarge: number, isClockwise: number, toX: number, toY: number): Curve[] {
  const half = Math.hypot(toX - x, toY - y) / 2
  // A radius too small to span the two ends grows to half their distance, which also keeps the
  // root below from going negative.
  const r = Math.max(radius, half)
  // Two circles pass through both ends; the flags choose the centre's side.
  const side = isLarge === isClockwise ? -1 : 1
  // The centre's distance from the middle of the chord, in half chords. From (0, 0) to (5, 5) with
  // radius 5, not large and clockwise, this is 1 and the centre is (0, 5).
  const off = (side * Math.sqrt(r * r - half * half)) / half
  const cx = (x + toX) / 2 - (off * (toY - y)) / 2
  const cy = (y + toY) / 2 + (off * (toX - x)) / 2
  const from = Math.atan2(y - cy, x - cx)
  let sweep = Math.atan2(toY - cy, toX - cx) - from
  // `atan2` may give the way round the other side; a full turn corrects it. Angles grow clockwise,
  // since y points down.
  if (isClockwise && sweep < 0) sweep += 2 * Math.PI
  if (!isClockwise && sweep > 0) sweep -= 2 * Math.PI
  // At most a quarter turn for each curve. The small subtraction keeps rounding from splitting an
  // exact quarter in two.
  const parts = Math.ceil(Math.abs(sweep) / (Math.PI / 2) - 1e-9)
  const step = sweep / parts
  // The usual length for a curve that follows a circle: about 0.55 of the radius for a quarter
  // turn.
  const handle = (4 / 3) * Math.tan(step / 4) * r
  return Array.from({ length: parts }, (_, part) => {
    const [a, b] = [from + part * step, from + (part + 1) * step]
    const [ax, ay, bx, by] = [cx + r * Math.cos(a), cy + r * Math.sin(a), cx + r * Math.cos(b), cy + r * Math.sin(b)]
    // Both handles lie along the tangents, so neighbouring parts join without a corner.
    return [ax - handle * Math.sin(a), ay + handle * Math.cos(a), bx + handle * Math.sin(b), by - handle * Math.cos(b), bx, by]
  })
}
