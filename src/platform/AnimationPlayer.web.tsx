/*
 * Plays a film of filled outlines as SVG, one nested pair of groups per layer, moved by the Web
 * Animations API. Rendering turns the outlines into path data; after mounting, an effect starts
 * three motions per layer, for opacity, position and scale. Layers and groups are matched by
 * index, so both must keep the same order. With `onEnd` the motions run and report back, without
 * it they jump to their last frame.
 */
import { useEffect, useRef } from 'react'
import type * as phone from './AnimationPlayer'
import { animations } from './animations.web'

type Pair = [number, number]
/**
 * The handles `i` and `o` are offsets from the vertex with the same index, not points of their
 * own.
 */
type Outline = { v: Pair[]; i: Pair[]; o: Pair[] }
type Handle = { x: number[]; y: number[] }
type Frame = { t: number; s: number[]; o?: Handle; i?: Handle }
type Value = { a: 0 | 1; k: unknown }
type Item = { ty: string; ks?: { k: Outline }; r?: unknown }
type Layer = { nm: string; ks: { o: Value; p: Value; s: Value }; shapes: [{ it: Item[] }] }
type Film = { w: number; h: number; fr: number; op: number; layers: Layer[] }

const EVEN_ODD = 2

/**
 * Vertices (0,0) and (10,0) with the handles `o` (2,1) and `i` (-3,1) between them give `C2 1 7 1
 * 10 0`. The modulo leads the last vertex back to the first.
 */
const asPath = ({ v, i, o }: Outline): string => {
  const end = (from: number) => {
    const to = (from + 1) % v.length
    const [[x1, y1], [x2, y2], [x, y]] = [sum(v[from]!, o[from]!), sum(v[to]!, i[to]!), v[to]!]
    return `C${x1} ${y1} ${x2} ${y2} ${x} ${y}`
  }
  return `M${v[0]!.join(' ')}${v.map((_, from) => end(from)).join('')}Z`
}
const sum = ([x, y]: Pair, [dx, dy]: Pair): Pair => [x + dx, y + dy]

const LOOKS = {
  o: ([opacity = 100]: number[]) => ({ opacity: opacity / 100 }),
  p: ([x, y]: number[]) => ({ transform: `translate(${x}px, ${y}px)` }),
  s: ([x = 100, y = 100]: number[]) => ({ transform: `scale(${x / 100}, ${y / 100})` }),
}

const easingOf = ({ o, i }: Frame) => (o && i ? `cubic-bezier(${o.x[0]}, ${o.y[0]}, ${i.x[0]}, ${i.y[0]})` : 'linear')

/** The browser itself moves a few outlines, which needs no engine. */
function move(element: Element, property: keyof typeof LOOKS, { a, k }: Value, { fr, op }: Film): Animation {
  const frames = a ? (k as Frame[]) : [{ t: 0, s: k as number[] }]
  // Holds the first and last values out to the ends of the film: frames at 15 and 45 of 60 give
  // the offsets 0, 0.25, 0.75 and 1.
  const all = [{ ...frames[0]!, t: 0, o: undefined }, ...frames, { t: op, s: frames.at(-1)!.s }]
  const steps = all.map((frame) => ({ ...LOOKS[property](frame.s), offset: frame.t / op, easing: easingOf(frame) }))
  return element.animate(steps, { duration: (op / fr) * 1000, fill: 'both' })
}

/** Knows what the start animation is made of: filled outlines that move, grow and fade. */
export const AnimationPlayer: typeof phone.AnimationPlayer = ({ source, onEnd }) => {
  const film = source as unknown as Film
  const picture = useRef<SVGSVGElement>(null)
  const latestEnd = useRef(onEnd)
  useEffect(() => {
    latestEnd.current = onEnd
  })
  const plays = onEnd !== undefined

  useEffect(() => {
    if (plays && animations.skip) return latestEnd.current?.()
    const motions = film.layers.flatMap(({ ks }, at) => {
      const outer = picture.current!.children[at]!
      // Position and scale both set `transform`, so on one element the later motion would replace
      // the earlier.
      return [move(outer, 'o', ks.o, film), move(outer, 'p', ks.p, film), move(outer.firstElementChild!, 's', ks.s, film)]
    })
    // All motions last equally long, so the first speaks for the rest. Cancelling rejects its
    // promise, which must not count as an end.
    if (plays)
      void motions[0]?.finished.then(
        () => latestEnd.current?.(),
        () => {},
      )
    else motions.forEach((motion) => motion.finish())
    return () => motions.forEach((motion) => motion.cancel())
  }, [film, plays])

  return (
    <svg
      data-testid="animation"
      ref={picture}
      viewBox={`0 0 ${film.w} ${film.h}`}
      preserveAspectRatio="xMidYMid slice"
      fill="#fff"
      style={{ position: 'absolute', inset: 0, width: '100%', height: '100%' }}
    >
      {film.layers.map(({ nm, shapes: [{ it }] }) => (
        <g key={nm} opacity={0}>
          <g>
            <path
              d={it.flatMap(({ ks }) => (ks ? asPath(ks.k) : [])).join('')}
              fillRule={it.some(({ ty, r }) => ty === 'fl' && r === EVEN_ODD) ? 'evenodd' : 'nonzero'}
            />
          </g>
        </g>
      ))}
    </svg>
  )
}
