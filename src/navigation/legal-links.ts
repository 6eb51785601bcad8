/*
 * Puts together the addresses of the legal documents from two bases in the settings. This happens
 * once at import, so later changes to the settings do not reach them.
 */
import { settings } from '@/platform/settings'

/**
 * The name goes in unencoded, so it has to be fit for an address already.
 */
const ours = (name: string) => `${settings.documentsUrl}/legal/${name}`
const issuers = (name: string) => `${settings.issuerDocumentsUrl}/legal/${name}`

export const LEGAL_LINKS = {
  appTerms: ours('ulvera-app-terms-of-use'),
  appPrivacy: ours('ulvera-app-privacy-policy'),
  feesSchedule: ours('customer-fees-schedule'),
  countryAvailability: ours('country-availability-and-restrictions'),
  virtualAccountTerms: ours('virtual-account-terms'),
  exchangeTerms: ours('exchange-invest-earn-terms'),
  esign: issuers('electronic-communications-notice'),
  cardTermsUs: ours('ulvera-card-terms-for-u.s.-consumer-program'),
  cardTermsInternational: ours('ulvera-card-terms-for-international-consumer-program'),
  accountOpeningPrivacy: issuers('account-opening-privacy-notice-third-national'),
} as const
