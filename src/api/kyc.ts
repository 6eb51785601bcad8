import { useQuery } from '@tanstack/react-query'
import { ApiError } from './client/api-error'
import { apiFetch } from './client/http'
import { uploadWithAuth } from './client/upload'
import { useMe } from './users'
import { withQuery } from './with-query'

/** The address of a provider's page. It serves one visit. */
export type HostedLink = { url: string }

export type DueTerms = { status: 'pending' | 'accepted'; documentLinks?: { tos?: string; privacyPolicy?: string } | null }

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

/** The identity check behind bank payouts and virtual accounts. */
export type DueKycStatus = {
  status: 'not_started' | 'pending' | 'approved' | 'rejected' | 'resubmission_required' | 'sharing_not_possible'
  /** What is left to hand in: nested records and lists, as the provider sends them. */
  requirements?: unknown[]
  tos?: DueTerms | null
  dueDiligence?: DueDiligenceRequest[] | null
}

/** One step's part of the personal data; national numbers go by the keys that the requirements name. */
export type KycInfo =
  | {
      firstName: string
      lastName: string
      /** "1990-03-05" */
      dob?: string
      nationality: string
      taxResidenceCountry: string
      /** "+12025550123" */
      phone: string
    }
  | { address: { country: string; postCode: string; town: string; street: string }; location: { latitude: string; longitude: string } }
  | Partial<Record<'ssn' | 'tin' | 'cpf' | 'bvn', string>>

export type KycQuestionnaire = { templateId: string; answers: { id: string; value: string[] }[] }

type LocalDocument = {
  /** The address of the file on this device. */
  uri: string
  mimeType: string
  filename: string
  /** "PASSPORT", "ID_CARD", "RESIDENCE_PERMIT", "UTILITY_BILL", "SELFIE" */
  type: string
}

export type KycDocument = LocalDocument & { issuingCountry: string; variant?: 'FRONT_SIDE' | 'BACK_SIDE' }

/** An extra permission for one kind of account. */
export type KycEndorsement = {
  approved: boolean
  /** "processing_error" is final. */
  status: string
  /** Agreements are accepted against it. */
  submissionId?: string | null
  requirements?: unknown[]
}

/** The card issuer's check. */
export type RainKycStatus = {
  status: 'not_started' | 'pending' | 'approved' | 'rejected' | 'sharing_not_possible'
  tier?: string
  applicationStatus?: 'needsVerification' | 'tosNotAccepted' | 'needsInformation' | 'approved' | 'rejected' | 'pending' | null
  /** Codes, joined by commas. */
  applicationReason?: string | null
  /** The rejection is final. */
  terminal?: boolean | null
}

export type RainApplication = {
  occupation?: string
  annualSalary?: string
  accountPurpose?: string
  expectedMonthlyVolume?: string
  address?: { line1: string; line2?: string; city: string; region: string; postalCode: string; countryCode: string }
  firstName?: string
  lastName?: string
  /** "1990-03-05" */
  birthDate?: string
  nationalId?: string
  countryOfIssue?: string
  /** Digits alone. */
  phoneCountryCode?: string
  phoneNumber?: string
  hasExistingDocuments?: boolean
}

export type RainDocument = LocalDocument & { countryCode: string; side?: string }

export const KYC_STATUS_QUERY_KEY = ['kyc', 'status']
export const DUE_KYC_STATUS_QUERY_KEY = ['kyc', 'due', 'status']
export const kycEndorsementQueryKey = (code = '') => ['kyc', 'endorsement', code]

const KYC = '/api/v1/kyc'
const ENDORSEMENT_POLL_INTERVAL_MS = 15000

const post = <T>(path: string, body?: object): Promise<T> => apiFetch(`${KYC}/${path}`, { method: 'POST', ...(body && { body: JSON.stringify(body) }) })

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

export const submitKycAgreement = (documentSetId: string, submissionId: string): Promise<unknown> =>
  post(withQuery('agreements', { submissionId }), { documentSetId })

const EXTENSIONS: Record<string, string> = { 'image/jpeg': 'jpg', 'image/png': 'png', 'application/pdf': 'pdf' }

/** Cameras and pickers name files as they like; the providers go by the extension. */
function withExtension(filename: string, mimeType: string): string {
  const extension = EXTENSIONS[mimeType]
  return extension ? `${filename.replace(/\.[^.]*$/, '')}.${extension}` : filename
}

function needCountry(country: string): void {
  if (!country) throw new ApiError(400, 'Missing issuing country for the KYC document upload', null)
}

export async function uploadKycDocument({ uri, mimeType, filename, type, issuingCountry, variant }: KycDocument): Promise<DueKycStatus> {
  needCountry(issuingCountry)
  const parameters = { type, issuingCountry, filename: withExtension(filename, mimeType), ...(variant && { variant }) }
  return uploadWithAuth(uri, `${KYC}/documents`, { mimeType, parameters }, 'KYC document upload failed')
}

export const getRainKycStatus = (): Promise<RainKycStatus> => apiFetch(`${KYC}/rain/status`)

/** A refusal's body names the missing fields. */
export const createRainApplication = (application: RainApplication): Promise<RainKycStatus> => post('rain/applications', application)

/** The page ends at the redirect address. */
export const getRainHosted = (redirect: string, lang?: string): Promise<HostedLink> => apiFetch(withQuery(`${KYC}/rain/hosted`, { redirect, lang }))

/** The parameters are the page's colours. */
export const getRainTerms = (parameters: Record<string, string | undefined> = {}): Promise<HostedLink> =>
  apiFetch(withQuery(`${KYC}/rain/terms`, parameters))

export async function uploadRainDocument({ uri, mimeType, filename, type, countryCode, side }: RainDocument): Promise<unknown> {
  needCountry(countryCode)
  const parameters = { type, countryCode, name: withExtension(filename, mimeType), ...(side && { side }) }
  return uploadWithAuth(uri, `${KYC}/rain/documents`, { mimeType, parameters }, 'Document upload failed')
}

export const useKycStatus = (enabled = true) => useQuery({ queryKey: KYC_STATUS_QUERY_KEY, queryFn: getRainKycStatus, enabled })

export const useDueKycStatus = (enabled = true) => useQuery({ queryKey: DUE_KYC_STATUS_QUERY_KEY, queryFn: getKycStatus, enabled })

type Check = { data: { status: string } | undefined; isError: boolean; isLoading: boolean }

/** When the check itself cannot be read, the person's record still knows. */
function useApproved({ data, isError, isLoading }: Check, enabled: boolean): { approved: boolean; isLoading: boolean } {
  const me = useMe(enabled)
  if (data || !isError) return { approved: data?.status === 'approved', isLoading }
  return { approved: me.data?.kycStatus === 'approved', isLoading: isLoading || me.isLoading }
}

export const useKycApproved = (enabled = true) => useApproved(useKycStatus(enabled), enabled)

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

export const useKycEndorsement = (code = '', enabled = true) =>
  useQuery({
    queryKey: kycEndorsementQueryKey(code),
    queryFn: () => findEndorsement(code),
    enabled: enabled && code !== '',
    retry: false,
    refetchInterval: ({ state: { data } }) => !!data && !data.approved && data.status !== 'processing_error' && ENDORSEMENT_POLL_INTERVAL_MS,
  })
