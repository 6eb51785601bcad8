import { CARD_COLLATERAL_QUERY_KEY } from './cards'
import { apiFetch } from './client/http'
import { uploadWithAuth } from './client/upload'
import { askAnew, KYC, needCountry, post, useApproved, useIdentityCheck, useLastCheck, withExtension, type HostedLink, type LocalDocument } from './identity-checks'
import { withQuery } from './with-query'

/** The card issuer's check. Bank money has the due-diligence provider's. */
export type RainKycStatus = {
  status: 'not_started' | 'pending' | 'approved' | 'rejected' | 'sharing_not_possible'
  tier?: string
  applicationStatus?: 'needsVerification' | 'tosNotAccepted' | 'needsInformation' | 'approved' | 'rejected' | 'pending'
  /** Codes, joined by commas. */
  applicationReason?: string
  /** The rejection is final. */
  terminal?: boolean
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

export const getRainKycStatus = (): Promise<RainKycStatus> => apiFetch(`${KYC}/rain/status`)

/** A refusal's body names the missing fields. */
export const createRainApplication = (application: RainApplication): Promise<RainKycStatus> => post('rain/applications', application)

/** The page ends at the redirect address. */
export const getRainHosted = (redirect: string, lang?: string): Promise<HostedLink> => apiFetch(withQuery(`${KYC}/rain/hosted`, { redirect, lang }))

/** The parameters are the page's colours. */
export const getRainTerms = (parameters: Record<string, string | undefined> = {}): Promise<HostedLink> => apiFetch(withQuery(`${KYC}/rain/terms`, parameters))

export async function uploadRainDocument({ uri, mimeType, filename, type, countryCode, side }: RainDocument): Promise<unknown> {
  needCountry(countryCode)
  const parameters = { type, countryCode, name: withExtension(filename, mimeType), ...(side && { side }) }
  return uploadWithAuth(uri, `${KYC}/rain/documents`, { mimeType, parameters }, 'Document upload failed')
}

const isUnderReview = ({ status }: RainKycStatus): boolean => status === 'pending'

const ISSUER_CHECK = { queryKey: KYC_STATUS_QUERY_KEY, read: getRainKycStatus, isUnderReview, dependent: CARD_COLLATERAL_QUERY_KEY }

/** Always asks, and tells everybody. */
export const readRainKycStatus = (): Promise<RainKycStatus> => askAnew(ISSUER_CHECK)

export const useKycStatus = (enabled = true) => useIdentityCheck(ISSUER_CHECK, enabled)

/** Home would be drawn anew whenever a page comes before it, if it followed the check. */
export const useLastKycStatus = (enabled = true) => useLastCheck(ISSUER_CHECK, enabled)

export const useKycApproved = (enabled = true) => useApproved(useKycStatus(enabled), enabled)
