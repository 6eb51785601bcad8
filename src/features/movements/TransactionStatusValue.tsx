/*
 * Shows how a movement stands: a coloured disc with a small mark, and the status in words in the
 * same colour. The status is first reduced to one the tables know, and that one value then picks
 * colour, mark and label, so the three cannot disagree.
 */
import { View } from 'react-native'
import type { MovementStatus } from '@/api'
import { useTranslation } from '@/i18n'
import type { IconComponent } from '@/icons'
import { icon, line, solid } from '@/icons/icon'
import { Text } from '@/ui'
import { colors, typographyStyles } from '@/ui/tokens'
import { TRANSACTION_STATUS_LABEL_KEYS } from './transaction-labels'

const { orange, green, red } = colors.accent

/**
 * The type demands a colour for each status. The keys also decide which statuses count as known,
 * so the marks and labels must cover the same ones.
 */
export const STATUS_COLORS: Record<MovementStatus, string> = { pending: orange, processing: orange, completed: green, failed: red, refunded: red }

const Disc = icon({ box: 16, size: 16 }, solid('M1 8a7 7 0 1 1 14 0 7 7 0 1 1-14 0z'))
const mark = (d: string) => icon({ box: 16, size: 16, tint: () => colors.surface.secondary }, line(d, 1.6))
const Tick = mark('M5 8l2.2 2.2L11 6.4')
const Cross = mark('M5.8 5.8l4.4 4.4M10.2 5.8l-4.4 4.4')
const Hands = mark('M8 4.8V8l2 1.5')

const MARKS: Record<MovementStatus, IconComponent> = { pending: Hands, processing: Hands, completed: Tick, failed: Cross, refunded: Cross }

/**
 * Takes only a status that has passed `knownStatus`; for another one there would be no mark to
 * render. Hidden from screen readers, as the label beside it says the same.
 */
function StatusGlyph({ status }: { status: MovementStatus }) {
  const Mark = MARKS[status]
  return (
    <View aria-hidden style={{ width: 16, height: 16 }}>
      <Disc color={STATUS_COLORS[status]} />
      <View style={{ position: 'absolute' }}>
        <Mark />
      </View>
    </View>
  )
}

/** A status that this version does not know is on its way. */
const knownStatus = (status: MovementStatus): MovementStatus => (status in STATUS_COLORS ? status : 'processing')

export function TransactionStatusValue({ status, gap = 4 }: { status: MovementStatus; gap?: number }) {
  const { t } = useTranslation()
  // A status such as 'on_hold' becomes 'processing' here, before any table is read.
  const known = knownStatus(status)
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', gap }}>
      <StatusGlyph status={known} />
      <Text {...typographyStyles.subheadlineMedium} color={STATUS_COLORS[known]}>
        {t(TRANSACTION_STATUS_LABEL_KEYS[known])}
      </Text>
    </View>
  )
}
