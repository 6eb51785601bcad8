import type { KycInfo } from '@/api'
import { toIsoBirthDate } from '../../birth-date'
import type { DueKycForm } from '../due-store'

/** What three steps have asked, as the provider hears it. */
export const personOf = ({ firstName, lastName, dateOfBirth, nationality, taxResidenceCountry, country, phone }: DueKycForm): KycInfo => ({
  firstName,
  lastName,
  dob: toIsoBirthDate(dateOfBirth) ?? undefined,
  nationality: nationality ?? country ?? undefined,
  taxResidenceCountry: taxResidenceCountry ?? country ?? undefined,
  phone,
})
