/*
 * Turns a failed vote into a text for the operator: they are excluded, the voting is closed, or,
 * for any other or missing code, the generic one.
 */
import { readReferralErrorCode } from '@/api'
import type { TranslateFn } from '@/i18n'

const CLOSED = ['no_open_voting', 'vote_conflict', 'invalid_state']

export function resolveAdminVoteErrorMessage(error: unknown, t: TranslateFn): string {
  const code = readReferralErrorCode(error)
  if (code === 'vote_excluded') return t('referral.admin.errors.excluded')
  return t(code && CLOSED.includes(code) ? 'referral.admin.errors.closed' : 'referral.admin.errors.generic')
}
