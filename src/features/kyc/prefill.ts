import type { UserMe } from '@/api'
import { fromIsoBirthDate } from './birth-date'

const codeOf = (country: string | null | undefined): string | null => country?.toUpperCase() || null

/** What the forms begin with: what was submitted to a check before, then what the account says. Even an empty text counts. */
export function kycPrefill(user: UserMe | null | undefined) {
  const profile = user?.kycProfile
  return {
    firstName: profile?.firstName ?? user?.firstName ?? '',
    lastName: profile?.lastName ?? user?.lastName ?? '',
    /** "05.03.1990" */
    dateOfBirth: fromIsoBirthDate(profile?.dateOfBirth ?? user?.dateOfBirth),
    phone: profile?.phone ?? '',
    nationality: codeOf(profile?.nationality ?? user?.nationality),
    taxResidence: codeOf(profile?.taxResidenceCountry ?? user?.taxResidenceCountry),
    country: codeOf(profile?.country ?? profile?.residenceCountry ?? user?.country),
    addressLine1: profile?.address ?? user?.address ?? '',
    addressLine2: profile?.apartment ?? user?.apartment ?? '',
    city: profile?.city ?? user?.city ?? '',
    postalCode: profile?.zipCode ?? user?.zipCode ?? '',
    taxId: profile?.taxId ?? '',
  }
}
