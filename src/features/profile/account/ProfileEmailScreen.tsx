/*
 * Lets a person add an email address or change the one on record. It holds the typed address and
 * the toast for errors, while the hook does the sending and checking and ContactChangePage shows
 * the steps.
 */
import { useState } from 'react'
import { useDynamicErrorToast } from '@/failures'
import { isValidEmail } from '@/features/auth/kit'
import { useTranslation } from '@/i18n'
import { EmailIcon } from '@/icons'
import { InputField, Toast } from '@/ui'
import { colors } from '@/ui/tokens'
import { useAccountUserData } from '../record'
import { ContactChangePage } from './ContactChangePage'
import { useProfileEmailUpdate } from './use-profile-email-update'

export function ProfileEmailScreen({ onBack }: { onBack: () => void }) {
  const { t } = useTranslation()
  const { email: current } = useAccountUserData()
  const toast = useDynamicErrorToast()
  const { sendVerification, ...change } = useProfileEmailUpdate(current, toast)
  // Kept here because the first step's fields are unmounted while the code is asked for.
  const [address, setAddress] = useState('')
  const mode = current ? 'change' : 'add'
  return (
    <>
      <ContactChangePage
        method="email"
        onBack={onBack}
        change={change}
        canContinue={isValidEmail(address)}
        onContinue={() => sendVerification(address)}
        icon={<EmailIcon size={28} />}
        iconBackgroundColor={colors.accent.blue}
        title={t(`profile.email.${mode}Title`)}
        subtitle={t(`profile.email.${mode}Subtitle`)}
        successBody={t('profile.email.successBody')}
      >
        {current && <InputField editable={false} label={t('profile.email.currentLabel')} value={current} />}
        <InputField
          label={t('profile.email.label')}
          placeholder={t('profile.email.placeholder')}
          keyboardType="email-address"
          textContentType="emailAddress"
          autoCapitalize="none"
          value={address}
          onChangeText={setAddress}
        />
      </ContactChangePage>
      <Toast {...toast} />
    </>
  )
}
