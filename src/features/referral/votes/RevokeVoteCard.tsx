/*
 * Shows one vote on a revocation, with the partner, the beneficiary and the reason.
 */
import { useTranslation } from '@/i18n'
import type { RevokeVote } from './vote-items'
import { VoteBadge, VoteButtons, VoteCard, VoteLine, VoteNote, type VoteActions } from './VoteCard'

/**
 * An operator who may not vote gets a note in place of the buttons. The fallback reason replaces
 * only null or undefined; an empty reason stays empty, and VoteCard then draws no reason at all.
 */
export function RevokeVoteCard({ vote, ...actions }: VoteActions & { vote: RevokeVote }) {
  const { t } = useTranslation()
  return (
    <VoteCard
      vote={vote}
      reason={vote.reason ?? t('referral.admin.revoke.noReason')}
      actions={vote.canVote ? <VoteButtons {...actions} /> : <VoteNote>{t('referral.admin.revoke.excluded')}</VoteNote>}
    >
      <VoteBadge color="$accentRed">{t('referral.admin.revoke.badge')}</VoteBadge>
      <VoteLine>{vote.partnerLabel}</VoteLine>
      <VoteLine isQuiet>{t('referral.admin.revoke.beneficiary', { address: vote.beneficiary })}</VoteLine>
    </VoteCard>
  )
}
