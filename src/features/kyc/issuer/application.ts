/*
 * Turns the answers kept in the KYC store into the request for a card application. Texts are
 * trimmed, and what is then empty becomes undefined. The address is put together by itself, since
 * its parts only count together.
 */
import type { RainApplication } from '@/api'
import { toIsoBirthDate } from '../birth-date'
import type { KycForm } from './kyc-store'

/**
 * Spaces alone count as no answer: '  ' becomes undefined, and ' Ada ' becomes 'Ada'.
 */
const filled = (text: string | null): string | undefined => text?.trim() || undefined

/** What is empty or undefined here is left out of the request. */
export const buildStartCardApplicationDto = (form: KycForm): RainApplication => ({
  occupation: filled(form.occupation),
  annualSalary: filled(form.annualSalary),
  accountPurpose: filled(form.accountPurpose),
  expectedMonthlyVolume: filled(form.expectedMonthlyVolume),
  address: addressOf(form),
  firstName: filled(form.firstName),
  lastName: filled(form.lastName),
  birthDate: toIsoBirthDate(form.dateOfBirth) ?? undefined,
  nationalId: filled(form.nationalId),
  countryOfIssue: form.countryOfIssue ?? undefined,
  phoneCountryCode: filled(form.phoneCountryCode),
  phoneNumber: filled(form.phoneNumber),
})

/** Whole or not at all. */
function addressOf(form: KycForm): RainApplication['address'] {
  const line1 = filled(form.addressLine1)
  const city = filled(form.city)
  const region = filled(form.region)
  // One missing part drops the whole address. The second line and the postal code do not decide
  // this.
  if (!line1 || !city || !region || !form.country) return undefined
  // The postal code is the one text here that does not go through `filled`: it is trimmed, but
  // sent even when it is empty.
  return { line1, line2: filled(form.addressLine2), city, region, postalCode: form.postalCode.trim(), countryCode: form.country }
}
