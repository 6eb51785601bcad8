import type { IconComponent } from '@/icons'
import { icon, line } from '@/icons/icon'
import { Disc } from '@/ui/Disc'
import { colors } from '@/ui/tokens'
import type { TransactionRowModel } from '../row-model'

const glyph = (d: string, stroke = 1.25) => icon({ box: 8, tint: () => '#FFFFFF' }, line(d, stroke))

const Cross = glyph('M2.5 2.5l3 3M5.5 2.5l-3 3')
const UTurn = glyph('M6 6.5H3.25a2 2 0 0 1 0-4H6.5M5 1l1.5 1.5L5 4')
const Clock = glyph('M1.25 4a2.75 2.75 0 1 1 5.5 0 2.75 2.75 0 1 1-5.5 0zM4 2.75V4l1 .75', 1.1)
const Incoming = glyph('M6.5 1.5l-5 5M1.5 2.5v4h4')
const Outgoing = glyph('M1.5 6.5l5-5M2.5 1.5h4v4')

type Movement = Pick<TransactionRowModel, 'kind' | 'status'>

function badgeLook({ kind, status }: Movement): [string, IconComponent] {
  const { red, green, orange, blue } = colors.accent
  if (status === 'failed') return [red, Cross]
  if (status === 'refunded') return [green, UTurn]
  if (status === 'pending' || status === 'processing') return [orange, Clock]
  return [blue, kind === 'receive' ? Incoming : Outgoing]
}

/** How far a movement is, or which way it went. */
export function StatusBadge({ size, ...movement }: Movement & { size: number }) {
  const [color, Glyph] = badgeLook(movement)
  return (
    <Disc size={size} color={color} borderColor={colors.surface.secondary} borderWidth={2}>
      <Glyph size={size / 2} />
    </Disc>
  )
}
