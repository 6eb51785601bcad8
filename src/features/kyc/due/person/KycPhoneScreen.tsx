import { submitKycInfo, useMe } from '@/api'
import { PhoneIdentifierInput, usePhoneIdentifier } from '@/features/auth/kit'
import { useTranslation } from '@/i18n'
import { Button } from '@/ui'
import { tellProfile } from '../../form-kit'
import { KycFlowLayout } from '../../frame'
import { kycPrefill } from '../../prefill'
import { useKycStep } from '../../use-kyc-step'
import { sendToCheck } from '../check'
import { useDueKycStore } from '../due-store'
import { personOf } from './person-of'

function sendPerson() {
  const answers = useDueKycStore.getState()
  return sendToCheck(
    () => submitKycInfo(personOf(answers)),
    () => void tellProfile(answers),
  )
}

export function KycPhoneScreen({ onBack, onContinue }: { onBack: () => void; onContinue: () => void }) {
  const { t } = useTranslation()
  const { data: me } = useMe()
  const answers = useDueKycStore.getState()
  const known = kycPrefill(me)
  const phone = usePhoneIdentifier(answers.phone || known.phone, answers.country ?? known.country ?? undefined)
  const step = useKycStep()

  const proceed = () => {
    const typed = phone.validateAndGetIdentifier()
    if (!typed) return
    useDueKycStore.getState().set({ phone: typed.replace(/\s/g, '') })
    void step.submit(sendPerson, onContinue)
  }
  return (
    <KycFlowLayout
      onBack={onBack}
      title={t('kyc.phone.title')}
      subtitle={t('kyc.phone.subtitle')}
      error={step.error}
      onErrorDismiss={step.dismissError}
      footer={
        <Button fullWidth disabled={!phone.isComplete} loading={step.loading} onPress={proceed}>
          {t('kyc.common.continue')}
        </Button>
      }
    >
      <PhoneIdentifierInput {...phone} label={t('kyc.phone.label')} />
    </KycFlowLayout>
  )
}
