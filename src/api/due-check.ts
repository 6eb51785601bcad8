import { useQuery } from '@tanstack/react-query'
import { ApiError } from './client/api-error'
import { apiFetch } from './client/http'
import { uploadWithAuth } from './client/upload'
import { WITHDRAW_QUOTE_QUERY_KEY } from './fiat'
import { askAnew, KYC, needCountry, post, useApproved, useIdentityCheck, withExtension, type HostedLink, type LocalDocument } from './identity-checks'
import { untilKnown } from './query-client'
import { withQuery } from './with-query'

export type DueTerms = { status: 'pending' | 'accepted'; documentLinks?: { tos?: string; privacyPolicy?: string } }

/** A further check that the provider asks for. It lapses 30 days after `createdAt`. */
export type DueDiligenceRequest = {
  id: string
  /** "requested" while nothing has been sent. */
  status: string
  /** "video_id", "high_risk_edd_v1", "counterparty-rfi-3pd" or another. */
  presetCode: string
  createdAt: string
  /** Empty when nothing is left for the person to do. */
  pendingChecks?: unknown[]
}

/** The due-diligence provider's check, behind bank payouts and virtual accounts. Cards have their issuer's own. */
export type DueKycStatus = {
  status: 'not_started' | 'pending' | 'approved' | 'rejected' | 'resubmission_required' | 'sharing_not_possible'
  /** What is left to hand in: nested records and lists, as the provider sends them. */
  requirements?: unknown[]
  tos?: DueTerms
  dueDiligence?: DueDiligenceRequest[]
}

/** One step's part of the personal data; national numbers go by the keys that the requirements name. */
export type KycInfo =
  | {
      firstName: string
      lastName: string
      /** "1990-03-05" */
      dob?: string
      nationality?: string
      taxResidenceCountry?: string
      /** "+12025550123" */
      phone: string
    }
  | { address: { country: string; postCode: string; town: string; street: string }; location: { latitude: string; longitude: string } }
  | Partial<Record<'ssn' | 'tin' | 'cpf' | 'bvn', string>>

export type KycQuestionnaire = { templateId: string; answers: { id: string; value: string[] }[] }

export type KycDocument = LocalDocument & { issuingCountry: string; variant?: 'FRONT_SIDE' | 'BACK_SIDE' }

/** An extra permission for one kind of account. */
export type KycEndorsement = {
  approved: boolean
  /** "processing_error" is final. */
  status: string
  /** Agreements are accepted against it. */
  submissionId?: string
  requirements?: unknown[]
}

export const DUE_KYC_STATUS_QUERY_KEY = ['kyc', 'due', 'status']
export const kycEndorsementQueryKey = (code = '') => ['kyc', 'endorsement', code]

const ENDORSEMENT_POLL_INTERVAL_MS = 15000

const endorsement = (code: string): string => `endorsements/${encodeURIComponent(code)}`

/** Opens the check, or answers the open one. */
export const startKyc = (): Promise<DueKycStatus> => post('start')

export const getKycStatus = (): Promise<DueKycStatus> => apiFetch(`${KYC}/status`)

export const getKycHosted = (): Promise<HostedLink> => apiFetch(`${KYC}/hosted`)

export const getDueDiligenceLink = (requestId: string): Promise<HostedLink> => apiFetch(`${KYC}/due-diligence/${encodeURIComponent(requestId)}/link`)

/** The request has no check left to do, so there is no page for it. */
export const isNoPendingCheckError = (error: unknown): boolean =>
  error instanceof ApiError && error.status === 409 && (error.body as { reason?: unknown } | null)?.reason === 'no_pending_check'

export const submitKycInfo = (info: KycInfo): Promise<DueKycStatus> => post('info', info)

export const submitKycQuestionnaire = (questionnaire: KycQuestionnaire): Promise<DueKycStatus> => post('questionnaires', questionnaire)

export const completeKyc = (): Promise<DueKycStatus> => post('complete')

export const acceptKycTos = (): Promise<DueTerms> => post('tos/accept')

export const requestKycEndorsement = (code: string): Promise<KycEndorsement> => post(endorsement(code))

export const getKycEndorsement = (code: string): Promise<KycEndorsement> => apiFetch(`${KYC}/${endorsement(code)}`)

export const getKycEndorsementHosted = (code: string): Promise<HostedLink> => apiFetch(`${KYC}/${endorsement(code)}/hosted`)

export const submitKycAgreement = (documentSetId: string, submissionId: string): Promise<unknown> => post(withQuery('agreements', { submissionId }), { documentSetId })

export async function uploadKycDocument({ uri, mimeType, filename, type, issuingCountry, variant }: KycDocument): Promise<DueKycStatus> {
  needCountry(issuingCountry)
  const parameters = { type, issuingCountry, filename: withExtension(filename, mimeType), ...(variant && { variant }) }
  return uploadWithAuth(uri, `${KYC}/documents`, { mimeType, parameters }, 'KYC document upload failed')
}

/** The person has done their part. */
export const isDueDiligenceInReview = ({ pendingChecks, status }: Pick<DueDiligenceRequest, 'pendingChecks' | 'status'>): boolean =>
  !pendingChecks?.length && status !== 'requested'

/** Also an approved person waits again while all further requests are being looked at. */
export const isDueKycUnderReview = ({ status, dueDiligence }: DueKycStatus): boolean =>
  status === 'pending' || (status === 'approved' && Boolean(dueDiligence?.length) && dueDiligence!.every(isDueDiligenceInReview))

const DUE_CHECK = { queryKey: DUE_KYC_STATUS_QUERY_KEY, read: getKycStatus, isUnderReview: isDueKycUnderReview, dependent: WITHDRAW_QUOTE_QUERY_KEY }

/** Always asks, and tells everybody. */
export const readDueKycStatus = (): Promise<DueKycStatus> => askAnew(DUE_CHECK)

export const useDueKycStatus = (enabled = true) => useIdentityCheck(DUE_CHECK, enabled)

export const useDueKycApproved = (enabled = true) => useApproved(useDueKycStatus(enabled), enabled)

/** Null: nobody has asked for it yet. */
async function findEndorsement(code: string): Promise<KycEndorsement | null> {
  try {
    return await getKycEndorsement(code)
  } catch (error) {
    if (error instanceof ApiError && error.status === 404) return null
    throw error
  }
}

const isWorkedOn = (endorsement?: KycEndorsement | null) => !!endorsement && !endorsement.approved && endorsement.status !== 'processing_error'

export const useKycEndorsement = (code = '', enabled = true) =>
  useQuery({
    queryKey: kycEndorsementQueryKey(code),
    queryFn: () => findEndorsement(code),
    enabled: enabled && code !== '',
    retry: false,
    refetchInterval: (query) => untilKnown(query) || (isWorkedOn(query.state.data) && ENDORSEMENT_POLL_INTERVAL_MS),
  })
