/*
 * Lists the votes waiting for an operator and leads each through its drawer. The queue supplies
 * the votes, and useConsole holds what the page shares: the target of each drawer, the reason
 * being typed, the busy flags and the last error. A button on a card only opens a drawer with that
 * vote as its target; confirming there casts it. Retracting has no drawer and starts straight from
 * the card.
 */
import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import { StackIcon } from '@/icons'
import { Button, EmptyState, Problem, Skeleton } from '@/ui'
import { AppScreenShell } from '@/ui/layout'
import { IconTile } from '@/ui/settings'
import { colors, spacingTokens } from '@/ui/tokens'
import { ApproveDrawer } from './ApproveDrawer'
import { PayoutVoteCard } from './PayoutVoteCard'
import { QueueSummary } from './QueueSummary'
import { RejectDrawer } from './RejectDrawer'
import { RevokeVoteCard } from './RevokeVoteCard'
import { useConsole } from './use-console'
import { useAdminVoteQueue } from './use-vote-queue'
import type { AdminVoteItem } from './vote-items'
import { WithdrawalVoteCard } from './WithdrawalVoteCard'

/** Every open vote of the referral programme's operators. */
export function ReferralAdminScreen({ onBack }: { onBack: () => void }) {
  const { t } = useTranslation()
  const queue = useAdminVoteQueue()
  // An error is shown in one place at a time: in the reject drawer while that has a target,
  // otherwise in the footer.
  const { approval, rejection, retract, busy, isVoting, error } = useConsole()

  // Each kind has its own id, which becomes the React key. The two checks narrow the type, so what
  // reaches the last line is a withdrawal; another kind of vote needs its own branch before it.
  const card = (vote: AdminVoteItem) => {
    const actions = { busy, onApprove: () => approval.open(vote), onReject: () => rejection.open(vote) }
    if (vote.kind === 'payout') return <PayoutVoteCard key={vote.payoutId} vote={vote} {...actions} onRetract={() => retract(vote)} />
    if (vote.kind === 'revoke') return <RevokeVoteCard key={vote.allocationId} vote={vote} {...actions} />
    return <WithdrawalVoteCard key={vote.withdrawalId} vote={vote} {...actions} />
  }
  // An error does not hide votes that did load: they stay listed, and QueueSummary notes that the
  // list is partial. Only with no votes at all does the error take over the page.
  return (
    <AppScreenShell
      title={t('referral.admin.title')}
      onBack={onBack}
      footer={
        // In sight wherever the vote stood, even if it has left the list since.
        error &&
        !rejection.target && (
          <View style={{ paddingTop: 12 }}>
            <Problem text={error} />
          </View>
        )
      }
    >
      <View style={{ padding: spacingTokens.screenPadding, gap: 16 }}>
        {queue.isLoading ? (
          <QueueSkeleton />
        ) : queue.votes.length === 0 ? (
          <NoVotes onRetry={queue.isError ? queue.refetch : undefined} />
        ) : (
          <>
            <QueueSummary queue={queue} />
            {queue.votes.map(card)}
          </>
        )}
      </View>
      <ApproveDrawer target={approval.target} isVoting={isVoting} onClose={approval.close} onConfirm={approval.confirm} />
      <RejectDrawer
        target={rejection.target}
        reason={rejection.reason}
        error={rejection.target && error}
        isVoting={isVoting}
        onReasonChange={rejection.type}
        onClose={rejection.close}
        onConfirm={rejection.confirm}
      />
    </AppScreenShell>
  )
}

/**
 * Roughly the shape of the loaded page: the summary, then two cards.
 */
const QueueSkeleton = () => (
  <>
    <Skeleton width="60%" height={40} radius={12} />
    <Skeleton height={160} radius={20} />
    <Skeleton height={160} radius={20} />
  </>
)

/**
 * The presence of onRetry decides the wording as well as the button, so a queue that failed to
 * load is not passed off as an empty one.
 */
function NoVotes({ onRetry }: { onRetry?: () => void }) {
  const { t } = useTranslation()
  const texts = onRetry ? 'errors' : 'empty'
  return (
    <EmptyState
      pt={48}
      icon={
        <IconTile size={56} backgroundColor={colors.accentTransparent.blue}>
          <StackIcon size={24} />
        </IconTile>
      }
      title={t(`referral.admin.${texts}.title`)}
      description={t(`referral.admin.${texts}.description`)}
      action={
        onRetry && (
          <Button fullWidth variant="secondary" onPress={onRetry}>
            {t('referral.admin.errors.retry')}
          </Button>
        )
      }
    />
  )
}
