/*
 * Asks for the name, starting from the store and then from the profile. The name goes into the
 * store first; with persistToProfile it is also saved to the account through useKycStep, which is
 * given onContinue to call.
 */
import { useState } from 'react'
import { updateMe, useMe } from '@/api'
import { keepAnswer } from '@/api/keep-answer'
import { lateWrite } from '@/api/query-client'
import { NameForm } from '../../form-kit'
import { kycPrefill } from '../../prefill'
import { useKycStep } from '../../use-kyc-step'
import { useDueKycStore } from '../due-store'

type Name = { firstName: string; lastName: string }

async function saveName(name: Name): Promise<void> {
  const write = lateWrite()
  keepAnswer(await updateMe(name), write)
}

type KycNameScreenProps = {
  onBack: () => void
  onContinue: () => void
  /** On the way to the provider's page, which knows people by their account. Otherwise the phone step sends the name. */
  persistToProfile?: boolean
}

export function KycNameScreen({ onBack, onContinue, persistToProfile = false }: KycNameScreenProps) {
  const { data: me } = useMe()
  const [start] = useState(() => {
    const { firstName, lastName } = useDueKycStore.getState()
    const known = kycPrefill(me)
    // An empty string counts as missing here, and each half falls back by itself: a stored first
    // name can stand beside a last name from the profile.
    return { firstName: firstName || known.firstName, lastName: lastName || known.lastName }
  })
  const { submit, error, dismissError } = useKycStep()
  const keep = (name: Name) => {
    useDueKycStore.getState().set(name)
    return persistToProfile ? submit(() => saveName(name), onContinue) : onContinue()
  }
  return <NameForm {...{ onBack, start, error, dismissError }} onSubmit={keep} />
}
