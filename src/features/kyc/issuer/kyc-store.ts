import { personalStore } from '@/session'
import type { KycStep } from './steps'
import type { KycVerdict } from './verdict'

/** Countries are ISO codes in capitals. */
export type KycForm = {
  /** Of residence. */
  country: string | null
  nationality: string | null
  taxResidence: string | null
  /** As typed: "05.03.1990" */
  dateOfBirth: string
  firstName: string
  lastName: string
  /** Digits alone, as is the number. */
  phoneCountryCode: string
  phoneNumber: string
  addressLine1: string
  addressLine2: string
  city: string
  region: string
  postalCode: string
  nationalId: string
  countryOfIssue: string | null
  /** The issuer's code. */
  occupation: string | null
  /** In whole dollars, as is the volume. */
  annualSalary: string
  accountPurpose: string
  expectedMonthlyVolume: string
  /** The forms that the issuer still asks for, in their order. */
  missingSteps: readonly KycStep[]
  verdict: KycVerdict | null
  /** Codes, joined by commas. */
  applicationReason: string | null
}

type KycState = KycForm & { set: (partial: Partial<KycForm>) => void; clear: () => void }

const BLANK: KycForm = {
  country: null,
  nationality: null,
  taxResidence: null,
  dateOfBirth: '',
  firstName: '',
  lastName: '',
  phoneCountryCode: '',
  phoneNumber: '',
  addressLine1: '',
  addressLine2: '',
  city: '',
  region: '',
  postalCode: '',
  nationalId: '',
  countryOfIssue: null,
  occupation: null,
  annualSalary: '',
  accountPurpose: '',
  expectedMonthlyVolume: '',
  missingSteps: [],
  verdict: null,
  applicationReason: null,
}

/** What was answered in the card issuer's check, and how it ended. It lives until the check is left. */
export const useKycStore = personalStore<KycState>('card check', {
  ...BLANK,
  set: (partial) => useKycStore.setState(partial),
  clear: () => useKycStore.setState(BLANK),
})
