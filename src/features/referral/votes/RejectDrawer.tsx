/*
 * Asks the operator for a reason before a vote is rejected. The reason lives with the caller: each
 * keystroke goes out through onReasonChange and comes back as the field's value.
 */
import { useTranslation } from '@/i18n'
import { InputField } from '@/ui'
import { useLastGiven } from '@/ui/hooks'
import { partiesOf, REJECT_DRAWER_KEYS } from './drawer-texts'
import type { AdminVoteItem } from './vote-items'
import { VoteDrawer } from './VoteDrawer'

/**
 * Handed to the input as its maxLength, so the limit already holds while typing.
 */
const REJECT_REASON_MAX_LENGTH = 2000

type RejectDrawerProps = {
  target: AdminVoteItem | null
  reason: string
  /**
   * Shown at the field itself, where null is turned into undefined for no error.
   */
  error: string | null
  isVoting: boolean
  onReasonChange: (reason: string) => void
  onClose: () => void
  onConfirm: () => void
}

export function RejectDrawer({ target, reason, error, onReasonChange, ...vote }: RejectDrawerProps) {
  const { t } = useTranslation()
  // The wording follows this while open follows target. Without a vote the payout texts are used.
  const shown = useLastGiven(target)
  const texts = REJECT_DRAWER_KEYS[shown?.kind ?? 'payout']
  return (
    <VoteDrawer
      {...vote}
      decision="reject"
      open={target !== null}
      title={t(texts.title)}
      consequence={t(texts.subtitle, partiesOf(shown))}
      confirmLabel={t('referral.admin.reject')}
    >
      <InputField
        autoFocus
        label={t('referral.admin.rejectDrawer.reasonLabel')}
        placeholder={t(texts.placeholder)}
        maxLength={REJECT_REASON_MAX_LENGTH}
        value={reason}
        error={error ?? undefined}
        onChangeText={onReasonChange}
      />
    </VoteDrawer>
  )
}
