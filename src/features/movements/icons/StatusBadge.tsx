import { Circle, Path, Svg } from 'react-native-svg'
import { colors } from '@/ui/tokens'
import type { TransactionRowModel } from '../row-model'

const CROSS = 'M2.5 2.5l3 3M5.5 2.5l-3 3'
const U_TURN = 'M6 6.5H3.25a2 2 0 0 1 0-4H6.5M5 1l1.5 1.5L5 4'
const CLOCK = 'M1.25 4a2.75 2.75 0 1 1 5.5 0 2.75 2.75 0 1 1-5.5 0zM4 2.75V4l1 .75'
const INCOMING = 'M6.5 1.5l-5 5M1.5 2.5v4h4'
const OUTGOING = 'M1.5 6.5l5-5M2.5 1.5h4v4'

type Movement = Pick<TransactionRowModel, 'kind' | 'status'>

function badgeLook({ kind, status }: Movement): [color: string, glyph: string] {
  const { red, green, orange, blue } = colors.accent
  if (status === 'failed') return [red, CROSS]
  if (status === 'refunded') return [green, U_TURN]
  if (status === 'pending' || status === 'processing') return [orange, CLOCK]
  return [blue, kind === 'receive' ? INCOMING : OUTGOING]
}

const RING = 2
const CORNER = { position: 'absolute', right: 0, bottom: 0 } as const

/** How far a movement is, or which way it went. One drawing in a corner, since long lists are full of them. */
export function StatusBadge({ size, ...movement }: Movement & { size: number }) {
  const [color, glyph] = badgeLook(movement)
  // The glyph's own box, 8 wide, is the middle half.
  const ring = (RING * 16) / size
  return (
    <Svg width={size} height={size} viewBox="-4 -4 16 16" fill="none" style={CORNER}>
      <Circle cx={4} cy={4} r={8 - ring / 2} fill={color} stroke={colors.surface.secondary} strokeWidth={ring} />
      <Path d={glyph} stroke="#FFFFFF" strokeWidth={glyph === CLOCK ? 1.1 : 1.25} strokeLinecap="round" strokeLinejoin="round" />
    </Svg>
  )
}
