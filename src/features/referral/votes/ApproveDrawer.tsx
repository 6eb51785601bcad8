/*
 * Asks the operator to confirm an approval, in words that fit the kind of vote. The drawer is open
 * as long as target is set; closing and confirming are left to the caller's handlers.
 */
import { useTranslation } from '@/i18n'
import { useLastGiven } from '@/ui/hooks'
import { useReferralMoney } from '../summary/use-referral-money'
import { APPROVE_DRAWER_KEYS, partiesOf } from './drawer-texts'
import type { AdminVoteItem } from './vote-items'
import { VoteDrawer } from './VoteDrawer'

type ApproveDrawerProps = { target: AdminVoteItem | null; isVoting: boolean; onClose: () => void; onConfirm: () => void }

export function ApproveDrawer({ target, ...vote }: ApproveDrawerProps) {
  const { t } = useTranslation()
  const money = useReferralMoney()
  // The texts are built from this and not from target. With nothing to show they fall back to the
  // payout wording and an empty amount.
  const shown = useLastGiven(target)
  const texts = APPROVE_DRAWER_KEYS[shown?.kind ?? 'payout']
  const amount = shown ? money(shown.amount, shown.currency).trim() : ''
  return (
    <VoteDrawer
      {...vote}
      decision="approve"
      open={target !== null}
      title={t(texts.title)}
      consequence={t(texts.subtitle, { amount, ...partiesOf(shown) })}
      confirmLabel={t(texts.confirm)}
    />
  )
}
