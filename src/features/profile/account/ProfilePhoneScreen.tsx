/*
 * Lets a person add a phone number or change the one on record, in the same two steps as the email
 * page. The entry hook holds country and number and checks them, and the update hook sends them
 * and verifies the code.
 */
import { useDynamicErrorToast } from '@/failures'
import { PhoneIdentifierInput, usePhoneIdentifier } from '@/features/auth/kit'
import { useTranslation } from '@/i18n'
import { PhoneIcon } from '@/icons'
import { InputField, Toast } from '@/ui'
import { colors } from '@/ui/tokens'
import { useAccountUserData } from '../record'
import { ContactChangePage } from './ContactChangePage'
import { resolveProfilePhoneE164, useProfilePhoneUpdate } from './use-profile-phone-update'

export function ProfilePhoneScreen({ onBack }: { onBack: () => void }) {
  const { t } = useTranslation()
  const { phone: current } = useAccountUserData()
  const toast = useDynamicErrorToast()
  // The current number goes in resolved to its E.164 form, so that the way it is written does not
  // matter when the two are compared.
  const { sendVerification, ...change } = useProfilePhoneUpdate(resolveProfilePhoneE164(current), toast)
  const entry = usePhoneIdentifier(current ?? undefined)
  const mode = current ? 'change' : 'add'

  // An identifier that fails validation is returned as it is. Nothing is sent then, and the page
  // stays on its fields.
  const send = async () => {
    const identifier = entry.validateAndGetIdentifier()
    return identifier && sendVerification(entry.country, entry.phone, identifier)
  }
  return (
    <>
      <ContactChangePage
        method="phone"
        onBack={onBack}
        change={change}
        canContinue={entry.isComplete}
        onContinue={send}
        icon={<PhoneIcon size={28} />}
        iconBackgroundColor={colors.accent.blue}
        title={t(`profile.phone.${mode}Title`)}
        subtitle={t(`profile.phone.${mode}Subtitle`)}
        successBody={t('profile.phone.successBody')}
      >
        {current && <InputField editable={false} label={t('profile.phone.currentLabel')} value={current} />}
        <PhoneIdentifierInput {...entry} />
      </ContactChangePage>
      <Toast {...toast} />
    </>
  )
}
