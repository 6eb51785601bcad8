/*
 * Draws a letter in blended colours on a field of 20. Seven wedges with gradients fan out from the
 * centre, a strip and a bar are painted over them, and a mask in the shape of the letter cuts away
 * the rest. Of its properties it uses only the size, so a colour passed in has no effect.
 */
import { memo, useId } from 'react'
import { Defs, G, LinearGradient, Mask, Path, RadialGradient, Stop } from 'react-native-svg'
import { canvas, type IconProps } from '../icon'

/**
 * It serves as the mask: painted white there, it lets the colours through inside the outline and
 * hides them outside it.
 */
const LETTER = 'M10 8.4h8.18a8.33 8.33 0 1 1-2.09-4.08l-2.43 2.27A5 5 0 1 0 14.7 11.7H10z'

const RED = '#EF4136'
const FLAME = '#F9722B'
const YELLOW = '#FBBC05'
const LIME = '#8DB82C'
const GREEN = '#2FA84F'
const TEAL = '#12A0A8'
const BLUE = '#3F7FF2'

// Wedges from the centre, against the clock from the bar. Each begins in the colour with which its neighbour ends.
const wedges: [d: string, cx: number, cy: number, r: number, colours: string[]][] = [
  ['M10 10l9.95-6.71-2.6-3.4-4.04-1.43z', 15, 5.5, 3.7, [RED, RED]],
  ['M10 10l3.51-11.48-3.4-1.02-3.42.96z', 11.7, 3.5, 3.6, [RED, RED]],
  ['M10 10 6.89-1.59 3.38-.6.94 2.13z', 8.4, 3.5, 4, [RED, FLAME]],
  ['M10 10 1.08 1.97-1.51 5.12-1.97 9.16z', 5, 5.5, 4.4, [FLAME, YELLOW]],
  ['M10 10-1.95 8.95-1.46 14.98 2.61 19.46z', 3.3, 9.3, 6.5, [YELLOW, YELLOW, LIME]],
  ['M10 10 2.45 19.33 7.72 22.29 13.71 21.41z', 12.1, 16.4, 6.4, [GREEN, GREEN, LIME]],
  ['M10 10l3.51 11.48 6.79-4.4 1.67-7.92z', 12, 16.4, 7, [GREEN, TEAL, BLUE]],
]

/**
 * Offsets spread evenly from 0 to 1: three colours land on 0, 0.5 and 1. A list needs at least two
 * colours, since one would divide zero by zero.
 */
const stops = (colours: string[]) => colours.map((colour, at) => <Stop key={at} offset={at / (colours.length - 1)} stopColor={colour} />)

export const GoogleIcon = memo(function GoogleIcon({ size = 20 }: IconProps) {
  // Several may be on one page, each with definitions of its own.
  const id = useId()
  // The suffixes g, s and 0 to 6 turn one id into nine. A wedge finds its gradient by its index in
  // `wedges`, so both loops must run over the same list.
  return canvas(
    size,
    size,
    '0 0 20 20',
    <>
      <Defs>
        <Mask id={`${id}g`} x={1} y={1} width={18} height={18} maskUnits="userSpaceOnUse">
          <Path d={LETTER} fill="#fff" />
        </Mask>
        {wedges.map(([, cx, cy, r, colours], at) => (
          <RadialGradient key={at} id={id + at} cx={cx} cy={cy} r={r} gradientUnits="userSpaceOnUse">
            {stops(colours)}
          </RadialGradient>
        ))}
        <LinearGradient id={`${id}s`} x1={11} y1={0} x2={17} y2={0} gradientUnits="userSpaceOnUse">
          {stops([GREEN, TEAL])}
        </LinearGradient>
      </Defs>
      <G mask={`url(#${id}g)`}>
        {wedges.map(([d], at) => (
          <Path key={at} d={d} fill={`url(#${id}${at})`} />
        ))}
        <Path d="M11 14h2.5v5H11z" fill={`url(#${id}s)`} fillOpacity={0.5} />
        <Path d="M10 8h9v3.7h-9z" fill={BLUE} />
      </G>
    </>,
  )
})
