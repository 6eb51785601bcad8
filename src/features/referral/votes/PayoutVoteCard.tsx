/*
 * Shows one payout vote with its partner and period. What stands at the bottom depends on the
 * operator's own standing: buttons to approve or reject while it is open, otherwise the vote
 * already given and a way to take it back.
 */
import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import { Button, Text } from '@/ui'
import { typographyStyles } from '@/ui/tokens'
import { payoutPeriod } from './payout-period'
import type { PayoutVote } from './vote-items'
import { VoteButtons, VoteCard, VoteLine, type VoteActions } from './VoteCard'

type PayoutVoteCardProps = VoteActions & { vote: PayoutVote; onRetract: () => void }

export function PayoutVoteCard({ vote, onRetract, ...actions }: PayoutVoteCardProps) {
  const { t } = useTranslation()
  const { standing, partnerLabel, period } = vote
  // The rest props hold busy and the two handlers for VoteButtons; OwnVote needs only busy from
  // them. A period that payoutPeriod cannot put into words is replaced by the text for no period.
  return (
    <VoteCard vote={vote} actions={standing === 'open' ? <VoteButtons {...actions} /> : <OwnVote standing={standing} busy={actions.busy} onRetract={onRetract} />}>
      <VoteLine>{partnerLabel}</VoteLine>
      <VoteLine isQuiet>{payoutPeriod(period) ?? t('referral.admin.noPeriod')}</VoteLine>
    </VoteCard>
  )
}

/**
 * Takes only the two decided standings, so a further standing would fail to compile at the call
 * above. Retracting is blocked by the same busy flag as voting.
 */
function OwnVote({ standing, busy, onRetract }: { standing: 'approved' | 'rejected'; busy: boolean; onRetract: () => void }) {
  const { t } = useTranslation()
  const isApproved = standing === 'approved'
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12 }}>
      <Text {...typographyStyles.subheadlineMedium} color={isApproved ? '$accentGreen' : '$accentRed'} flex={1}>
        {t(isApproved ? 'referral.admin.youApproved' : 'referral.admin.youRejected')}
      </Text>
      <Button size="small" variant="tertiary" disabled={busy} onPress={onRetract}>
        {t('referral.admin.retract')}
      </Button>
    </View>
  )
}
