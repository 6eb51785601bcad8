import { currentSession } from '@/api/session-counter'
import { personalStore } from '@/session'
import type { ReferralClaimErrorCode } from './claim/claim-outcome'
import type { SubmitClaim } from './claim/claim-submitter'

export type ReferralClaimState = {
  state: 'idle' | 'checking' | 'submitted' | 'settled' | 'failed'
  /** Only shown: the service decides what is paid. */
  amount: string
  currency: string
  signature?: string
  errorCode?: ReferralClaimErrorCode
  /** Of a failed claim that may pay all the same. The next attempt asks for it first. */
  unknownClaimId?: string
}

type ReferralState = {
  claim: ReferralClaimState
  resetClaim: () => void
  submitClaim: (submit: SubmitClaim, amount: string, currency: string) => Promise<void>
  /** The access code with which the person joined just now. */
  attributedCode: string | null
  setAttributedCode: (code: string | null) => void
}

const NO_CLAIM: ReferralClaimState = { state: 'idle', amount: '0', currency: '' }

export const isClaimRunning = ({ state }: ReferralClaimState): boolean => state === 'checking' || state === 'submitted'

export const useReferralStore = personalStore<ReferralState>('referral', {
  claim: NO_CLAIM,
  resetClaim: () => useReferralStore.setState({ claim: NO_CLAIM }),
  submitClaim,
  attributedCode: null,
  setAttributedCode: (attributedCode) => useReferralStore.setState({ attributedCode }),
})

async function submitClaim(submit: SubmitClaim, amount: string, currency: string): Promise<void> {
  const { claim } = useReferralStore.getState()
  if (isClaimRunning(claim)) return
  const session = currentSession()
  const tell = (news: ReferralClaimState) => {
    if (session === currentSession()) useReferralStore.setState({ claim: news })
  }
  const sum = { amount, currency }
  tell({ state: 'checking', ...sum })
  const { isEarlier, ...outcome } = await submit((state) => isClaimRunning(useReferralStore.getState().claim) && tell({ state, ...sum }), claim.unknownClaimId)
  // More may have been earned since the earlier claim, which pays its own sum.
  tell({ ...outcome, ...(isEarlier ? { amount: claim.amount, currency: claim.currency } : sum) })
}
