import { personalStore } from '@/session'

type ReferralState = {
  /** The access code with which the person joined just now. */
  attributedCode: string | null
}

export const useReferralStore = personalStore<ReferralState>('referral', { attributedCode: null })
