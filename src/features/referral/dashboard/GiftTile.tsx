/*
 * Draws the gift icon on a blue tile of size 56.
 */
import { GiftIcon } from '@/icons'
import { IconTile } from '@/ui/settings'
import { colors } from '@/ui/tokens'

export const GiftTile = () => <IconTile size={56} Icon={GiftIcon} backgroundColor={colors.accent.blue} />
