/*
 * Draws one tappable row with an icon tile, two lines of text and a chevron. It spreads the layout
 * of the transaction rows into its own style, so a change there reaches this row too. Disabling it
 * both blocks the press and fades it to 0.4.
 */
import type { ReactNode } from 'react'
import { ChevronRightIcon } from '@/icons'
import { TapArea, TwoLines } from '@/ui'
import { IconTile } from '@/ui/settings'
import { colors } from '@/ui/tokens'
import { transactionRowLayout } from './TransactionRow'

type ActionRowProps = { icon: ReactNode; title: string; subtitle: string; disabled?: boolean; onPress: () => void }

/** What can be done with a movement, at the end of its details sheet. */
export const ActionRow = ({ icon, title, subtitle, disabled = false, onPress }: ActionRowProps) => (
  <TapArea feedback="fill" disabled={disabled} onPress={onPress} style={{ ...transactionRowLayout, opacity: disabled ? 0.4 : 1 }}>
    <IconTile backgroundColor={colors.surface.transparent}>{icon}</IconTile>
    <TwoLines upper={title} lower={subtitle} />
    <ChevronRightIcon size={16} />
  </TapArea>
)
