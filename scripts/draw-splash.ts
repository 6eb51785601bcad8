// Writes the start animation from the outlines of the logo: npx tsx scripts/draw-splash.ts
import { writeFileSync } from 'node:fs'
import { BADGE, EMBLEM, NAME } from '../src/icons/ulvera-logo'
import { outlinesOf, type Outline } from './outlines'

const CENTRE = [188, 406] as const
/**
 * Easings are the two handles of a timing curve: x1, y1, x2, y2. This one is almost flat at both
 * ends and steep in the middle, so between frames 51 and 81 nearly all the change falls around
 * frame 66.
 */
const CUT = [1, -0.007, 0, 0.986]
const SETTLE = [0.25, 1, 0.5, 1]
const APPEAR = [0.4, 0, 0.2, 1]

type Frame = [frame: number, value: readonly number[], easingToNext?: readonly number[]]

const still = (k: number | readonly number[]) => ({ a: 0, k })

const moving = (frames: Frame[]) => ({
  a: 1,
  k: frames.map(([t, s, easing]) => {
    // The last frame has nothing to ease towards.
    if (!easing) return { t, s }
    // Repeats each place of the curve for every component of the value: once for an opacity, three
    // times for a position.
    const [x1, y1, x2, y2] = easing.map((place) => s.map(() => place))
    return { t, s, o: { x: x1, y: y1 }, i: { x: x2, y: y2 } }
  }),
})

/** Centres outlines about 0, so that moves and scaling act about the shape's centre, and gives them a width. */
function fitted(outlines: Outline[], width: number, scale = [1, 1]): Outline[] {
  // The extent is taken from the points. Handles are offsets from their points, so they are scaled
  // below but not shifted.
  const [xs, ys] = [0, 1].map((axis) => outlines.flatMap(({ v }) => v.map((point) => point[axis]!)))
  const [left, right, top, bottom] = [Math.min(...xs!), Math.max(...xs!), Math.min(...ys!), Math.max(...ys!)]
  // One factor for both axes keeps the proportions; `scale` then acts on top of it. The logo's
  // glyph comes out 79 × 0.35 = 27.65 wide.
  const by = width / (right - left)
  const round = (value: number) => Math.round(value * 1000) / 1000
  const sized = ([x, y]: number[]) => [round(x! * by * scale[0]!), round(y! * by * scale[1]!)]
  return outlines.map(({ v, i, o }) => ({
    c: true,
    v: v.map(([x, y]) => sized([x! - (left + right) / 2, y! - (top + bottom) / 2])),
    i: i.map(sized),
    o: o.map(sized),
  }))
}

/**
 * The numbers by which the format names its fill rules. With even-odd, the glyph inside the badge
 * becomes a hole.
 */
const NON_ZERO = 1
const EVEN_ODD = 2

/**
 * One white shape layer. It lasts until frame 140, past the animation's end at 130, so it does not
 * vanish early.
 */
const layer = (ind: number, nm: string, outlines: Outline[], rule: number, { o, p, s }: { o: object; p: object; s: object }) => ({
  ddd: 0,
  ind,
  ty: 4,
  nm,
  sr: 1,
  ks: { o, r: still(0), p, a: still([0, 0, 0]), s },
  ao: 0,
  shapes: [
    {
      ty: 'gr',
      nm,
      it: [
        ...outlines.map((k) => ({ ty: 'sh', ks: { a: 0, k } })),
        { ty: 'fl', c: still([1, 1, 1, 1]), o: still(100), r: rule },
        { ty: 'tr', p: still([0, 0]), a: still([0, 0]), s: still([100, 100]), r: still(0), o: still(100) },
      ],
    },
  ],
  ip: 0,
  op: 140,
  st: 0,
  bm: 0,
})

/**
 * Used twice: the rising mark fades out on the same frames and curve as the logo with this glyph
 * fades in, so one seems to turn into the other.
 */
const glyph = outlinesOf(EMBLEM)
const [badge] = outlinesOf(BADGE)

const animation = {
  v: '5.7.5',
  fr: 60,
  ip: 0,
  op: 130,
  w: 375,
  h: 812,
  nm: 'Card is ready',
  ddd: 0,
  assets: [],
  layers: [
    layer(1, 'Rising mark', fitted(glyph, 79), NON_ZERO, {
      o: moving([
        [0, [0], APPEAR],
        [7, [100]],
        [51, [100], CUT],
        [81, [0]],
      ]),
      p: moving([
        [0, [188, 849, 0], [0.16, 1, 0.3, 1]],
        [51, [...CENTRE, 0]],
      ]),
      s: moving([
        [51, [35, 34.3, 100], [0.5, 0, 0.5, 1]],
        [75, [10.2, 10, 100]],
      ]),
    }),
    layer(2, 'Word mark', fitted(outlinesOf(NAME), 127), NON_ZERO, {
      o: moving([
        [93, [0], APPEAR],
        [130, [100]],
      ]),
      p: moving([
        [93, [198.7, 404.2, 0], SETTLE],
        [130, [210.7, 404.2, 0]],
      ]),
      s: still([100, 100, 100]),
    }),
    layer(3, 'Logo mark', [...fitted([badge!], 37.5), ...fitted(glyph, 79, [0.35, 0.343])], EVEN_ODD, {
      o: moving([
        [51, [0], CUT],
        [81, [100]],
      ]),
      p: moving([
        [81, [...CENTRE, 0], SETTLE],
        [130, [119.8, 406.5, 0]],
      ]),
      s: still([100, 100, 100]),
    }),
  ],
}

// Replaces the file, but does not make the folder.
writeFileSync('assets/splash.json', JSON.stringify(animation))
