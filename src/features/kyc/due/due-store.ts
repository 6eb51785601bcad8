import type { DueKycStatus, DueTerms } from '@/api'
import { personalStore } from '@/session'
import type { NationalIdKey } from '../requirement-tree'
import type { KycDocumentKind } from './papers/documents'
import type { DueKycVerdict } from './verdict'

/** Countries are ISO codes in capitals. */
export type DueKycForm = {
  /** Of residence: the tax residence that was chosen. */
  country: string | null
  nationality: string | null
  taxResidenceCountry: string | null
  /** As typed: "05.03.1990" */
  dateOfBirth: string
  firstName: string
  lastName: string
  /** "+12025550123" */
  phone: string
  nationalIds: Partial<Record<NationalIdKey, string>>
  documentType: KycDocumentKind | null
  /** What the provider still asks for, by its last answer. */
  requirements: readonly unknown[]
  /** Null until the check has been started for the country. */
  tos: DueTerms | null
  /** A typed address has been taken. It is no longer asked for, but can be changed. */
  hasTypedAddress: boolean
  /** A document for the address has been taken. */
  hasBill: boolean
  verdict: DueKycVerdict | null
}

type DueKycState = DueKycForm & {
  set: (partial: Partial<DueKycForm>) => void
  /** An answer that asks for nothing says nothing about what is left. */
  applySubmission: (answer: Pick<DueKycStatus, 'requirements'>) => void
  clear: () => void
}

const BLANK: DueKycForm = {
  country: null,
  nationality: null,
  taxResidenceCountry: null,
  dateOfBirth: '',
  firstName: '',
  lastName: '',
  phone: '',
  nationalIds: {},
  documentType: null,
  requirements: [],
  tos: null,
  hasTypedAddress: false,
  hasBill: false,
  verdict: null,
}

/** What was answered in the due-diligence check, and how it ended. It lives until the check is entered anew. */
export const useDueKycStore = personalStore<DueKycState>('due check', {
  ...BLANK,
  set: (partial) => useDueKycStore.setState(partial),
  applySubmission: ({ requirements }) => {
    if (Array.isArray(requirements) && requirements.length > 0) useDueKycStore.setState({ requirements })
  },
  clear: () => useDueKycStore.setState(BLANK),
})
