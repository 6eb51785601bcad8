/*
 * Fills KycProcessingScreen with the words for a check that is still undecided. It keeps no count
 * itself: at zero answers the status line shows the initial text, from one on the count, and the
 * footer button needs onSkip.
 */
import { useTranslation } from '@/i18n'
import { Button } from '@/ui'
import { KycProcessingScreen } from './KycProcessingScreen'

/** `answers` are those that have left the matter open. */
export function KycWaitScreen({ answers, onSkip }: { answers: number; onSkip?: () => void }) {
  const { t } = useTranslation()
  return (
    <KycProcessingScreen
      title={t('kyc.pending.title')}
      subtitle={t('kyc.pending.subtitle')}
      status={answers > 0 ? t('kyc.pending.statusChecked', { count: answers }) : t('kyc.pending.statusInitial')}
      footer={
        onSkip && (
          <Button fullWidth variant="secondary" onPress={onSkip}>
            {t('kyc.common.continueVerificationLater')}
          </Button>
        )
      }
    />
  )
}
