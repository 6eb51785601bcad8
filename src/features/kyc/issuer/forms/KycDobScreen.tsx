/*
 * Asks for the date of birth with the shared form and hands the answer to useStepEnd, which also
 * supplies the error to show.
 */
import { useState } from 'react'
import { useMe } from '@/api'
import { BirthDateForm } from '../../form-kit'
import { kycPrefill } from '../../prefill'
import { useKycStore } from '../kyc-store'
import { useStepEnd, type KycFormStepProps } from './step-end'

export function KycDobScreen({ onContinue, submission, ...frame }: KycFormStepProps) {
  const { data: me } = useMe()
  // An answer from this check wins over the account's. It is read once, so later changes to either
  // do not reset the field.
  const [start] = useState(() => useKycStore.getState().dateOfBirth || kycPrefill(me).dateOfBirth)
  const { end, error, dismissError } = useStepEnd({ onContinue, submission })
  return <BirthDateForm {...frame} {...{ start, error, dismissError }} onSubmit={(dateOfBirth) => end({ dateOfBirth })} />
}
