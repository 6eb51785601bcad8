/*
 * Shows two agreements to tick and, when the user accepts, starts the check and sends the
 * acceptance to the provider. The ticks live in this page alone, while the terms and their links
 * come from the shared store, where the provider's answer is put as well.
 */
import { useState } from 'react'
import { acceptKycTos } from '@/api'
import { useTranslation } from '@/i18n'
import { LEGAL_LINKS } from '@/navigation/legal-links'
import { TextLink } from '@/ui'
import { typographyStyles } from '@/ui/tokens'
import { AgreementRow } from '../frame'
import { KycAgreementsPage } from '../pages'
import { useKycStep } from '../use-kyc-step'
import { askProvider, startCheck } from './check'
import { useDueKycStore } from './due-store'

async function acceptTerms(): Promise<void> {
  await startCheck()
  // Read after `startCheck` has ended, so that the status is the one the store holds by then.
  // Terms that are already accepted are not sent again.
  const { tos, set } = useDueKycStore.getState()
  if (tos?.status !== 'accepted') await askProvider(acceptKycTos, (tos) => set({ tos }))
}

/**
 * The names are keys of the ticks, the addresses and the translations, so a new row needs an entry
 * in each.
 */
const ROWS = ['dueTos', 'duePrivacy'] as const

/** The provider's terms, without which it checks nobody. */
export function DueKycAgreementsScreen({ onBack, onContinue }: { onBack: () => void; onContinue: () => void }) {
  const { t } = useTranslation()
  const links = useDueKycStore(({ tos }) => tos?.documentLinks)
  const [ticks, setTicks] = useState({ dueTos: false, duePrivacy: false })
  const step = useKycStep()
  // With `||` an empty address falls back to the app's own page, just as a missing one does.
  const addresses = { dueTos: links?.tos || LEGAL_LINKS.appTerms, duePrivacy: links?.privacyPolicy || LEGAL_LINKS.appPrivacy }
  return (
    <KycAgreementsPage
      onBack={onBack}
      error={step.error}
      onErrorDismiss={step.dismissError}
      isComplete={ROWS.every((row) => ticks[row])}
      onTickAll={() => setTicks({ dueTos: true, duePrivacy: true })}
      isAccepting={step.loading}
      onAccept={() => void step.submit(acceptTerms, onContinue)}
    >
      {ROWS.map((row) => (
        <AgreementRow
          key={row}
          checked={ticks[row]}
          onToggle={() => setTicks((now) => ({ ...now, [row]: !now[row] }))}
          label={
            <>
              {t(`kycDue.agreements.items.${row}.before`)}
              <TextLink address={addresses[row]} look={typographyStyles.subheadlineRegular} color="$textPrimary">
                {t(`kycDue.agreements.items.${row}.link`)}
              </TextLink>
            </>
          }
        />
      ))}
    </KycAgreementsPage>
  )
}
