/*
 * Maps each kind of vote to the translation keys of its approve and reject drawers, and supplies
 * the names to put into such texts. Both records are keyed by `AdminVoteKind`, so a new kind does
 * not compile until it has its texts in each.
 */
import type { TextKey } from '@/i18n'
import type { AdminVoteItem, AdminVoteKind } from './vote-items'

/**
 * A payout's keys sit directly under `referral.admin`, without the segment for the kind that the
 * other two have.
 */
export const APPROVE_DRAWER_KEYS: Record<AdminVoteKind, Record<'title' | 'subtitle' | 'confirm', TextKey>> = {
  payout: { title: 'referral.admin.approveDrawer.title', subtitle: 'referral.admin.approveDrawer.subtitle', confirm: 'referral.admin.approve' },
  revoke: {
    title: 'referral.admin.revoke.approveDrawer.title',
    subtitle: 'referral.admin.revoke.approveDrawer.subtitle',
    confirm: 'referral.admin.revoke.approve',
  },
  withdrawal: {
    title: 'referral.admin.withdrawal.approveDrawer.title',
    subtitle: 'referral.admin.withdrawal.approveDrawer.subtitle',
    confirm: 'referral.admin.withdrawal.approve',
  },
}

export const REJECT_DRAWER_KEYS: Record<AdminVoteKind, Record<'title' | 'subtitle' | 'placeholder', TextKey>> = {
  payout: {
    title: 'referral.admin.rejectDrawer.title',
    subtitle: 'referral.admin.rejectDrawer.subtitle',
    placeholder: 'referral.admin.rejectDrawer.reasonPlaceholder',
  },
  revoke: {
    title: 'referral.admin.revoke.rejectDrawer.title',
    subtitle: 'referral.admin.revoke.rejectDrawer.subtitle',
    placeholder: 'referral.admin.revoke.rejectDrawer.reasonPlaceholder',
  },
  withdrawal: {
    title: 'referral.admin.withdrawal.rejectDrawer.title',
    subtitle: 'referral.admin.withdrawal.rejectDrawer.subtitle',
    placeholder: 'referral.admin.withdrawal.rejectDrawer.reasonPlaceholder',
  },
}

/** Whom a vote is about, for both ways in which the texts name them. */
export function partiesOf(vote: AdminVoteItem | null): { partner: string; destination: string } {
  // A withdrawal names no partner, so its shortened address fills both places; the other kinds put
  // `partnerLabel` in both. Without a vote both are empty strings, never undefined.
  const party = !vote ? '' : vote.kind === 'withdrawal' ? vote.destination : vote.partnerLabel
  return { partner: party, destination: party }
}
