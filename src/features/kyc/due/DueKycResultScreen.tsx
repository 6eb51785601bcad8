/*
 * Turns the verdict of a check into one outcome page with its look, texts and buttons. The verdict
 * goes through `useLastGiven` first, so the page stays the same when the store is cleared beneath
 * it. 'approved' and 'unavailable' offer one button, which ends in `onDone`; the other outcomes
 * offer another try, beside a "later" that ends there too.
 */
import { useTranslation } from '@/i18n'
import { useLastGiven } from '@/ui/hooks'
import { KycOutcome } from '../pages'
import type { DueKycVerdict } from './verdict'

type DueKycResultScreenProps = { verdict: DueKycVerdict | null; onDone: () => void; onRetry: () => void; onResubmit?: () => void }

/**
 * Without `onResubmit`, the button for a resubmission does the same as a retry.
 */
export function DueKycResultScreen({ verdict, onDone, onRetry, onResubmit = onRetry }: DueKycResultScreenProps) {
  const { t } = useTranslation()
  // The answers are cleared while the page is still closing. It keeps its look.
  const shown = useLastGiven(verdict)

  const later = { label: t('kyc.common.continueVerificationLater'), onPress: onDone }
  switch (shown) {
    case 'approved':
      return <KycOutcome look="success" title={t('kyc.result.successTitle')} main={{ label: t('kyc.result.done'), onPress: onDone }} />
    case 'resubmission':
      return (
        <KycOutcome
          look="warning"
          title={t('profile.kyc.intro.resubmission_required.title')}
          body={t('profile.kyc.intro.resubmission_required.body')}
          other={later}
          main={{ label: t('profile.kyc.openCta'), onPress: onResubmit }}
        />
      )
    case 'unavailable':
      return (
        <KycOutcome
          look="error"
          title={t('profile.kyc.intro.sharing_not_possible.title')}
          body={t('profile.kyc.intro.sharing_not_possible.body')}
          main={{ label: t('kyc.common.okay'), onPress: onDone }}
        />
      )
    // Null ends up here as well: opened before a verdict was given, the page shows the error and a
    // retry.
    default:
      return (
        <KycOutcome
          look="error"
          title={t('kyc.result.errorTitle')}
          body={t('kyc.result.errorSubtitle')}
          other={later}
          main={{ label: t('kyc.error.tryAgain'), onPress: onRetry }}
        />
      )
  }
}
