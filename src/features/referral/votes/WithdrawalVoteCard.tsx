/*
 * Lays out a withdrawal's vote on the shared card, with its destination and reason, and offers the
 * vote buttons only if `canVote` holds; an excluded operator reads a note in their place.
 */
import { useTranslation } from '@/i18n'
import type { WithdrawalVote } from './vote-items'
import { VoteBadge, VoteButtons, VoteCard, VoteLine, VoteNote, type VoteActions } from './VoteCard'

export function WithdrawalVoteCard({ vote, ...actions }: VoteActions & { vote: WithdrawalVote }) {
  const { t } = useTranslation()
  return (
    <VoteCard vote={vote} reason={vote.reason} actions={vote.canVote ? <VoteButtons {...actions} /> : <VoteNote>{t('referral.admin.withdrawal.excluded')}</VoteNote>}>
      <VoteBadge color="$accentOrange">{t('referral.admin.withdrawal.badge')}</VoteBadge>
      <VoteLine>{t('referral.admin.withdrawal.destination', { address: vote.destination })}</VoteLine>
    </VoteCard>
  )
}
