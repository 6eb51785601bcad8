/*
 * Picks the colour and icon that stand for an alert's tone and draws them in the shared badge.
 */
import { CheckIcon, CloseIcon, StackIcon, TrashIcon, WarningIcon } from '@/icons'
import { colors } from '../tokens/palette'
import { SHEET_ICON_INNER_SIZE, SheetIconBadge } from './SheetIconBadge'

export type AlertTone = 'success' | 'warning' | 'info' | 'error' | 'destructive'

/**
 * Pairs of ground colour and icon; `as const` keeps each a fixed pair, so that it can be taken
 * apart with types intact.
 */
const BADGES = {
  success: [colors.accent.green, CheckIcon],
  warning: [colors.accent.yellow, WarningIcon],
  info: [colors.accent.purple, StackIcon],
  error: [colors.accent.red, CloseIcon],
  destructive: [colors.accent.red, TrashIcon],
} as const

export function ToneIcon({ tone }: { tone: AlertTone }) {
  // A tone that is not in the table gets the destructive badge.
  const [backgroundColor, Icon] = BADGES[tone] ?? BADGES.destructive
  return (
    <SheetIconBadge backgroundColor={backgroundColor}>
      <Icon size={SHEET_ICON_INNER_SIZE} color={tone === 'info' ? undefined : colors.text.primary} />
    </SheetIconBadge>
  )
}
