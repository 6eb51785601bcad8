import { ApiError } from './client/api-error'

/** Others answer with the same statuses, and mean something else. */
const isFromBankSide = (error: unknown): error is ApiError => error instanceof ApiError && (error.path === undefined || /\/(fiat|kyc)\//.test(error.path))

const fields = (error: ApiError) => (typeof error.body === 'object' && error.body !== null ? error.body : {}) as Record<string, unknown>

const refusedAs = (dueCode: string) => (error: unknown) => isFromBankSide(error) && error.status === 400 && fields(error).dueCode === dueCode

const needsTerms = refusedAs('err_tos_not_accepted')
export const isFiatEndorsementRequiredError = refusedAs('err_endorsement_required')
export const isFiatChannelNotFoundError = refusedAs('err_channel_not_found')
export const isFiatInsufficientBalanceError = refusedAs('err_insufficient_balance')

/** The provider is still setting things up. */
export const isFiatRetryLaterError = (error: unknown): boolean => isFromBankSide(error) && error.status === 502

/** What the person has to do first: the identity check, or accepting the provider's terms. */
export function resolveFiatGateReason(error: unknown): 'kyc' | 'tos' | null {
  if (isFromBankSide(error) && error.status === 403) return 'kyc'
  return needsTerms(error) ? 'tos' : null
}

export type FiatEndorsementRequirement = { code: string; status: string | null; submissionId: string | null; approved: boolean }

/** The endorsements that a request needs; never an empty list. */
export function resolveFiatEndorsementGate(error: unknown): FiatEndorsementRequirement[] | null {
  if (!isFromBankSide(error) || error.status !== 403) return null
  const { endorsements, message } = fields(error)
  if (Array.isArray(endorsements)) {
    const requirements = endorsements.filter((entry) => typeof entry?.code === 'string').map(requirement)
    return requirements.length ? requirements : null
  }
  const code = /endorsements\/([\w-]+)/.exec(typeof message === 'string' ? message : error.message)?.[1]
  return code ? [requirement({ code })] : null
}

const requirement = ({ code, status, submissionId, approved }: Partial<FiatEndorsementRequirement> & { code: string }): FiatEndorsementRequirement => ({
  code,
  status: status ?? null,
  submissionId: submissionId ?? null,
  approved: approved === true,
})
