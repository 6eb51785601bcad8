/*
 * Asks for the phone number and then sends the whole person gathered in the store. The number has
 * to be stored before submit runs, because sendPerson reads the store afresh and takes nothing
 * from the form.
 */
import { submitKycInfo, useMe } from '@/api'
import { PhoneForm, tellAccountOfPerson, type GivenPhone } from '../../form-kit'
import { kycPrefill } from '../../prefill'
import { useKycStep } from '../../use-kyc-step'
import { sendToCheck } from '../check'
import { useDueKycStore } from '../due-store'
import { personOf } from './person-of'

function sendPerson() {
  const answers = useDueKycStore.getState()
  return sendToCheck(
    () => submitKycInfo(personOf(answers)),
    () => void tellAccountOfPerson(answers),
  )
}

export function KycPhoneScreen({ onBack, onContinue }: { onBack: () => void; onContinue: () => void }) {
  const { data: me } = useMe()
  const { phone, country } = useDueKycStore.getState()
  const known = kycPrefill(me)
  const { submit, ...step } = useKycStep()
  const send = ({ number }: GivenPhone) => {
    // Spaces are only for reading: "+30 210 1234567" is kept as "+302101234567".
    useDueKycStore.getState().set({ phone: number.replace(/\s/g, '') })
    void submit(sendPerson, onContinue)
  }
  return <PhoneForm {...{ onBack, ...step }} start={phone || known.phone} country={country ?? known.country} onSubmit={send} />
}
