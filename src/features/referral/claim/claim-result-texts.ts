import type { TextKey } from '@/i18n'
import type { ReferralClaimState } from '../referral-store'

export function claimResultTexts({ state, errorCode }: ReferralClaimState): { title: TextKey; body: TextKey } {
  if (state === 'settled') return { title: 'referral.claim.result.settledTitle', body: 'referral.claim.result.settledBody' }
  if (state === 'failed') {
    const title = errorCode === 'stillProcessing' ? 'referral.claim.result.stillProcessingTitle' : 'referral.claim.result.failedTitle'
    return { title, body: `referral.claim.errors.${errorCode ?? 'network'}` }
  }
  return { title: state === 'submitted' ? 'referral.claim.result.sending' : 'referral.claim.result.checking', body: 'referral.claim.result.inFlightBody' }
}
