import type { UserMe } from '@/api'
import { LEGAL_LINKS } from '@/navigation/legal-links'

/** People who pay taxes in the United States have a programme of their own. */
export function resolveCardTermsUrl(taxResidence: string | null | undefined, me: UserMe | null | undefined): string {
  const country = taxResidence ?? me?.kycProfile?.taxResidenceCountry ?? me?.taxResidenceCountry
  return country?.trim().toUpperCase() === 'US' ? LEGAL_LINKS.cardTermsUs : LEGAL_LINKS.cardTermsInternational
}
