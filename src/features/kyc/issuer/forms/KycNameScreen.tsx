/*
 * Asks for first and last name with the shared form, filled in from this check or else from the
 * account, and ends the step through useStepEnd.
 */
import { useState } from 'react'
import { useMe } from '@/api'
import { NameForm } from '../../form-kit'
import { kycPrefill } from '../../prefill'
import { useKycStore } from '../kyc-store'
import { useStepEnd, type KycFormStepProps } from './step-end'

export function KycNameScreen({ onContinue, submission, ...frame }: KycFormStepProps) {
  const { data: me } = useMe()
  const [start] = useState(() => {
    const { firstName, lastName } = useKycStore.getState()
    const known = kycPrefill(me)
    // Each name falls back by itself, so a stored first name can stand beside a last name from the
    // account.
    return { firstName: firstName || known.firstName, lastName: lastName || known.lastName }
  })
  const { end, error, dismissError } = useStepEnd({ onContinue, submission })
  return <NameForm {...frame} {...{ start, error, dismissError }} onSubmit={end} />
}
