/*
 * Lists the form steps of the card issuer's check and the screens that come between them, each
 * behind a full-screen sample. Two tables map a label to a function that takes close and returns a
 * screen; the page walks both tables and passes each function on unchanged as the sample's child.
 * Adding a step means adding one entry.
 */
import type { ReactNode } from 'react'
import { KycAgreementsScreen } from '@/features/kyc/issuer/agreements'
import {
  KycAddressFormScreen,
  KycDobScreen,
  KycNameScreen,
  KycNationalIdScreen,
  KycOccupationScreen,
  KycPhoneScreen,
  KycResidencyScreen,
} from '@/features/kyc/issuer/forms'
import { KycCountryUnsupportedScreen } from '@/features/kyc/screens'
import { FullScreen } from '../FullScreen'
import { Sample, Samples, SideBySide } from '../Samples'

/**
 * The function has the shape that FullScreen takes as its child, which is why the page can pass it
 * on without a wrapper.
 */
type Steps = Record<string, (close: () => void) => ReactNode>

/**
 * Back, later and continue all end in close, so a step never leads to the next one here.
 */
const inForm = (close: () => void) => ({ onBack: close, onContinueLater: close, onContinue: close })

const FORMS: Steps = {
  Residency: (close) => <KycResidencyScreen {...inForm(close)} />,
  // Has one more way out than the other forms, for a country that isn't served.
  Address: (close) => <KycAddressFormScreen {...inForm(close)} onUnsupported={close} />,
  Occupation: (close) => <KycOccupationScreen {...inForm(close)} />,
  Name: (close) => <KycNameScreen {...inForm(close)} />,
  'Date of birth': (close) => <KycDobScreen {...inForm(close)} />,
  Phone: (close) => <KycPhoneScreen {...inForm(close)} />,
  'National number': (close) => <KycNationalIdScreen {...inForm(close)} />,
}

/**
 * The labels are also React keys, so they must be unique within a table; object keys guarantee
 * that.
 */
const OTHERS: Steps = {
  'Country not served': (close) => <KycCountryUnsupportedScreen onContinueWithout={close} onChangeCountry={close} />,
  Agreements: (close) => <KycAgreementsScreen {...inForm(close)} />,
}

/** Steps of the card issuer's check. */
export default function IdentitySteps() {
  return (
    <Samples>
      {Object.entries({ 'Forms, as the issuer asks for them': FORMS, 'Between them': OTHERS }).map(([title, steps]) => (
        <Sample key={title} title={title}>
          <SideBySide>
            {Object.entries(steps).map(([name, draw]) => (
              <FullScreen key={name} name={name}>
                {draw}
              </FullScreen>
            ))}
          </SideBySide>
        </Sample>
      ))}
    </Samples>
  )
}
