import { asksForAddress, findNationalIdFields, findQuestionnaire } from '../requirement-tree'
import { needsBill } from './address/mode'
import type { DueKycForm } from './due-store'

const ORDER = ['intro', 'country', 'agreements', 'tax-id', 'address', 'dob', 'name', 'phone', 'document', 'occupation', 'face', 'pending', 'result'] as const

/** "country-unsupported" stands aside: only the country step leads there. */
export type DueKycStep = (typeof ORDER)[number] | 'country-unsupported'

const neighbour = (step: DueKycStep, distance: 1 | -1): DueKycStep | null => {
  const place = ORDER.indexOf(step as never)
  return place < 0 ? null : (ORDER[place + distance] ?? null)
}

export const getFirstDueKycStep = (): DueKycStep => ORDER[0]
export const getNextDueKycStep = (step: DueKycStep): DueKycStep | null => neighbour(step, 1)
export const getPreviousDueKycStep = (step: DueKycStep): DueKycStep | null => neighbour(step, -1)

export const isDueKycStep = (value: unknown): value is DueKycStep => value === 'country-unsupported' || ORDER.includes(value as never)

type Answered = Pick<DueKycForm, 'requirements' | 'country' | 'hasBill'>

/** The provider has no question for this step. */
export function isEmptyStep(step: DueKycStep, { requirements, country, hasBill }: Answered): boolean {
  if (step === 'tax-id') return findNationalIdFields(requirements).length === 0
  if (step === 'address') return requirements.length > 0 && !asksForAddress(requirements) && (hasBill || !needsBill(country))
  return step === 'occupation' && findQuestionnaire(requirements) === null
}

/** The next step with something to do. */
export function stepAfter(step: DueKycStep, answered: Answered): DueKycStep | null {
  const next = getNextDueKycStep(step)
  return next && isEmptyStep(next, answered) ? stepAfter(next, answered) : next
}

/** All that these send goes by the country, which a reload forgets like every other answer. */
export const needsCountry = (step: DueKycStep): boolean => !(['intro', 'country', 'pending', 'result'] as DueKycStep[]).includes(step)
