import { getNextKycStep, isKycQueueStep, isOffSpineKycStep, type KycStep } from './steps'

/** What follows a form that does not send the application. `missing` are the forms that the issuer still asks for. */
export function nextForm(step: KycStep, missing: readonly KycStep[]): KycStep | null {
  const place = missing.indexOf(step)
  if (place >= 0) return missing[place + 1] ?? 'occupation'
  return isOffSpineKycStep(step) ? 'occupation' : getNextKycStep(step)
}

/** Whether this form sends the application. The address does in one run and not in the next. */
export const sendsApplication = (step: KycStep, missing: readonly KycStep[]): boolean =>
  step === 'occupation' || missing.at(-1) === step || (isKycQueueStep(step) && !missing.includes(step))
