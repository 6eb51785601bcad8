/*
 * Formats a typed number as E.164 and passes it to the shared contact change, unless it is the
 * number already held. The service's number goes through the same formatting, so the two compare
 * as plain strings. `current` is compared as it stands and has to arrive in that form.
 */
import { useTranslation } from '@/i18n'
import { formatPhoneE164 } from '@/i18n/phone'
import { requestProfilePhoneVerification, verifyProfilePhoneOtp } from '@/wallet'
import { verifiedPhoneOf } from '../record/verified-phone'
import { useContactChange, type ChangeResult, type ErrorToast } from './use-contact-change'

/** Of a number as the profile shows it. */
export const resolveProfilePhoneE164 = (phone?: string | null): string | null => (phone?.trim() ? formatPhoneE164(phone) : null)

export function useProfilePhoneUpdate(current: string | null, toast: ErrorToast) {
  const { t } = useTranslation()
  const { send, ...change } = useContactChange({ verify: verifyProfilePhoneOtp, contactOf: (user) => resolveProfilePhoneE164(verifiedPhoneOf(user)), toast })
  return {
    ...change,
    /** `identifier` is the whole number as it was typed, `phone` the same without its calling code. */
    async sendVerification(country: string, phone: string, identifier: string): Promise<ChangeResult | 'unchanged' | 'not unlocked' | 'error'> {
      // Null means the number could not be formatted. Without the null check it would equal a
      // missing `current` and be told as unchanged.
      const number = formatPhoneE164(identifier, country)
      if (number !== null && number === current) {
        toast.showMessage(t('profile.phone.unchangedError'))
        return 'unchanged'
      }
      return send({
        identifier: number ?? identifier,
        request: async () => (await requestProfilePhoneVerification(country, phone)).isSmsVerificationRequired,
      })
    },
  }
}
