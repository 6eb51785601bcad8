/*
 * Chooses the title and body keys of the result page from the claim's state, its error code and
 * whether an earlier claim may still pay.
 */
import type { TextKey } from '@/i18n'
import type { ReferralClaimState } from '../referral-store'

export function claimResultTexts({ state, errorCode = 'network', unknownClaimId }: ReferralClaimState): { title: TextKey; body: TextKey } {
  if (state === 'settled') return { title: 'referral.claim.result.settledTitle', body: 'referral.claim.result.settledBody' }
  if (state === 'failed') {
    // Has to come before the next line: 'stillProcessing' carries an unknownClaimId too and would
    // otherwise read as 'unknown'.
    if (errorCode === 'stillProcessing') return { title: 'referral.claim.result.stillProcessingTitle', body: 'referral.claim.errors.stillProcessing' }
    // The id outweighs the code: 'network' with an id gives errors.unknown, without one
    // errors.network.
    return { title: 'referral.claim.result.failedTitle', body: `referral.claim.errors.${unknownClaimId ? 'unknown' : errorCode}` }
  }
  return { title: state === 'submitted' ? 'referral.claim.result.sending' : 'referral.claim.result.checking', body: 'referral.claim.result.inFlightBody' }
}
