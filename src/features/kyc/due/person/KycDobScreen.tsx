/*
 * Asks for the birth date and puts it in the store before it leads on; nothing is sent here. The
 * field starts from the stored date, or from the profile while the store has none.
 */
import { useState } from 'react'
import { useMe } from '@/api'
import { BirthDateForm } from '../../form-kit'
import { kycPrefill } from '../../prefill'
import { useDueKycStore } from '../due-store'

/** The date waits for the phone step, which sends it. */
export function KycDobScreen({ onBack, onContinue }: { onBack: () => void; onContinue: () => void }) {
  const { data: me } = useMe()
  const [start] = useState(() => useDueKycStore.getState().dateOfBirth || kycPrefill(me).dateOfBirth)
  const keep = (dateOfBirth: string) => {
    useDueKycStore.getState().set({ dateOfBirth })
    onContinue()
  }
  return <BirthDateForm onBack={onBack} start={start} onSubmit={keep} />
}
