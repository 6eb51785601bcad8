/*
 * Holds the common frame of the vote cards and the small pieces they are filled with. VoteCard
 * sets the layout: the caller's lines beside the amount, then the reason, the tally and the
 * actions. The cards for each kind choose the lines and decide whether the actions are buttons or
 * a text.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import { Button, Text } from '@/ui'
import { colors, typographyStyles } from '@/ui/tokens'
import { useReferralMoney } from '../summary/use-referral-money'
import type { AdminVoteItem } from './vote-items'
import { VoteTally } from './VoteTally'

type VoteCardProps = {
  vote: AdminVoteItem
  /** Who and what, beside the amount. */
  children: ReactNode
  /**
   * Left out or empty, it takes no room on the card.
   */
  reason?: string
  actions: ReactNode
}

/**
 * The amount does not shrink, and minWidth 0 lets the lines beside it become narrower than their
 * text. A long partner label is therefore cut short instead of pushing the amount off the card.
 */
export function VoteCard({ vote, children, reason, actions }: VoteCardProps) {
  const money = useReferralMoney()
  return (
    <View style={{ padding: 16, gap: 12, borderRadius: 20, backgroundColor: colors.surface.secondary }}>
      <View style={{ flexDirection: 'row', gap: 12 }}>
        <View style={{ flex: 1, minWidth: 0, gap: 2 }}>{children}</View>
        <Text {...typographyStyles.bodyEmphasized} color="$textPrimary" flexShrink={0}>
          {money(vote.amount, vote.currency).trim()}
        </Text>
      </View>
      {reason ? (
        <Text {...typographyStyles.footnoteRegular} color="$textSecondary">
          {reason}
        </Text>
      ) : null}
      <VoteTally {...vote} />
      {actions}
    </View>
  )
}

/**
 * Kept to one line, so a longer text is truncated.
 */
export const VoteLine = ({ children, isQuiet = false }: { children: string; isQuiet?: boolean }) => (
  <Text {...(isQuiet ? typographyStyles.footnoteRegular : typographyStyles.subheadlineMedium)} color={isQuiet ? '$textTertiary' : '$textPrimary'} numberOfLines={1}>
    {children}
  </Text>
)

export const VoteBadge = ({ children, color }: { children: string; color: '$accentRed' | '$accentOrange' }) => (
  <Text {...typographyStyles.caption1Emphasized} color={color}>
    {children}
  </Text>
)

/**
 * Unlike VoteLine it has no line limit, so an explanation can wrap and be read whole.
 */
export const VoteNote = ({ children }: { children: string }) => (
  <Text {...typographyStyles.footnoteRegular} color="$textTertiary">
    {children}
  </Text>
)

/**
 * A single busy flag covers both choices, so neither can be pressed while it is set.
 */
export type VoteActions = { busy: boolean; onApprove: () => void; onReject: () => void }

/**
 * Only reports the press. In ReferralAdminScreen the handlers open a drawer, and nothing is cast
 * until that is confirmed.
 */
export function VoteButtons({ busy, onApprove, onReject }: VoteActions) {
  const { t } = useTranslation()
  return (
    <ButtonPair
      left={
        <Button size="small" fullWidth variant="tertiary" disabled={busy} onPress={onReject}>
          {t('referral.admin.reject')}
        </Button>
      }
      right={
        <Button size="small" fullWidth variant="secondary" disabled={busy} onPress={onApprove}>
          {t('referral.admin.approve')}
        </Button>
      }
    />
  )
}

/**
 * Both halves start from the same flex and may shrink below their content, so they stay equally
 * wide however long the labels are.
 */
export const ButtonPair = ({ left, right }: { left: ReactNode; right: ReactNode }) => (
  <View style={{ flexDirection: 'row', gap: 12 }}>
    <View style={{ flex: 1, minWidth: 0 }}>{left}</View>
    <View style={{ flex: 1, minWidth: 0 }}>{right}</View>
  </View>
)
