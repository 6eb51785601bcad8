/*
 * Asks for nationality and tax residence, opens the check with them and leads on by the session
 * that comes back. The fields start from the due store and fall back on the profile. `proceed`
 * hands two functions to `submit`: the first opens the check and keeps the session, the second
 * chooses one of four ways out. What goes wrong on the way comes back from `useKycStep` as `error`
 * and is shown by the form.
 */
import { useState } from 'react'
import { useMe } from '@/api'
import { useTranslation } from '@/i18n'
import { FormChoice, useForm } from '@/ui/form'
import { CountryField, requires, StepForm } from '../../form-kit'
import { kycPrefill } from '../../prefill'
import { useKycStep } from '../../use-kyc-step'
import type { DueKycSession } from '../check'
import { useDueKycStore } from '../due-store'
import { isKycCountrySupported } from '../supported-country'
import { openInCountry } from './open-in-country'

/**
 * Null means not chosen yet. The resolver requires both fields, which is why `proceed` may treat
 * them as present.
 */
type Countries = { nationality: string | null; taxResidence: string | null }

const isComplete = requires<Countries>('nationality', 'taxResidence')

type KycCountryScreenProps = {
  onBack: () => void
  onContinue: () => void
  /** The provider serves nobody there. */
  onUnsupported: () => void
  /** The provider has nothing to ask. */
  onExit: () => void
  /** All had been handed in before, and is looked at now. */
  onInReview: () => void
}

export function KycCountryScreen({ onBack, onContinue, onUnsupported, onExit, onInReview }: KycCountryScreenProps) {
  const { t } = useTranslation()
  const { data: me } = useMe()
  // Worked out once, so a profile that is reloaded later does not overwrite what the person has
  // chosen. Earlier answers win: with no stored tax residence, a stored country `GR` comes before
  // `FR` from the profile.
  const [start] = useState(() => {
    const { nationality, taxResidenceCountry, country } = useDueKycStore.getState()
    const known = kycPrefill(me)
    return { nationality: nationality ?? known.nationality, taxResidence: taxResidenceCountry ?? country ?? known.taxResidence ?? known.country }
  })
  const form = useForm<Countries>({ defaultValues: start, resolver: isComplete })
  const { submit, error, dismissError } = useKycStep()

  const proceed = ({ nationality, taxResidence }: Countries) => {
    // `open` returns nothing, so the session reaches the second function through this variable.
    let session: DueKycSession = { done: false }
    const open = async () => void (session = await openInCountry({ nationality: nationality!, taxResidence: taxResidence! }))
    return submit(open, () => {
      // The order counts: a session in review leads to the status even if it is also marked as
      // done. Whether the country is supported matters only when there is still something to ask.
      if (session.isInReview) onInReview()
      else if (session.done) onExit()
      else if (isKycCountrySupported(taxResidence)) onContinue()
      else onUnsupported()
    })
  }
  return (
    <StepForm {...{ onBack, form, error, dismissError }} title={t('kyc.country.title')} subtitle={t('kyc.country.subtitle')} onSubmit={proceed}>
      {(['nationality', 'taxResidence'] as const).map((name) => {
        const other = name === 'nationality' ? 'taxResidence' : 'nationality'
        return (
          <FormChoice key={name} control={form.control} name={name}>
            {({ value, onValueChange }) => (
              <CountryField
                label={t(`kyc.country.${name}Label`)}
                title={t('kyc.country.pickerTitle')}
                subtitle={t('kyc.country.pickerSubtitle')}
                value={value}
                onValueChange={(iso) => {
                  onValueChange(iso)
                  // The first choice fills the other field while that is empty: `GR` as
                  // nationality also sets the tax residence to `GR`. A field that has a value is
                  // left alone. Validation is asked for because `setValue` does not run it by
                  // itself.
                  if (!form.getValues(other)) form.setValue(other, iso, { shouldValidate: true })
                }}
              />
            )}
          </FormChoice>
        )
      })}
    </StepForm>
  )
}
