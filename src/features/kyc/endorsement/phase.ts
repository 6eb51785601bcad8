import type { KycEndorsement } from '@/api'
import { findAgreements, type KycAgreementItem } from './agreements'

export type KycEndorsementPhase = 'loading' | 'error' | 'agreements' | 'hosted' | 'review' | 'failed'

export type EndorsementState = {
  endorsement: KycEndorsement | null
  /** The first read has failed. */
  isUnread: boolean
  /** Accepted here. The provider may still list them for a while. */
  accepted: readonly string[]
  /** The page was left, so whatever it says is waited for. */
  isWaiting: boolean
}

export const openAgreements = (endorsement: KycEndorsement | null, accepted: readonly string[]): KycAgreementItem[] =>
  findAgreements(endorsement?.requirements).filter(({ documentSetId }) => !accepted.includes(documentSetId))

export const needsPage = ({ submissionId, requirements }: KycEndorsement): boolean => Boolean(submissionId && requirements?.length)

export function endorsementPhase({ endorsement, isUnread, accepted, isWaiting }: EndorsementState): KycEndorsementPhase {
  if (endorsement?.status === 'processing_error') return 'failed'
  if (isWaiting) return 'review'
  if (!endorsement) return isUnread ? 'error' : 'loading'
  if (openAgreements(endorsement, accepted).length > 0) return 'agreements'
  return needsPage(endorsement) ? 'hosted' : 'review'
}
