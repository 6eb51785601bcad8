/*
 * Checks a typed address and passes it to the shared contact change, which requests the code and
 * follows the outcome. The typed address, the current one and the one on the service's user are
 * all trimmed and lowercased first, so differences in case or spacing don't count. Once the new
 * address shows, the cached user is invalidated.
 */
import { USER_ME_QUERY_KEY } from '@/api'
import { queryClient } from '@/api/query-client'
import { isValidEmail } from '@/features/auth/kit'
import { useTranslation } from '@/i18n'
import { requestProfileEmailVerification, verifyProfileEmailOtp } from '@/wallet'
import { emailOf } from '../record/account-user-data'
import { useContactChange, type ChangeResult, type ErrorToast } from './use-contact-change'

const plain = (address: string | null) => address?.trim().toLowerCase() ?? ''

export function useProfileEmailUpdate(current: string | null, toast: ErrorToast) {
  const { t } = useTranslation()
  // `send` is held back from the returned object, so callers start a change only through the
  // checks in `sendVerification`.
  const { send, ...change } = useContactChange({
    verify: verifyProfileEmailOtp,
    contactOf: (user) => plain(emailOf(user)),
    // The backend takes the address from the service.
    onShown: () => queryClient.invalidateQueries({ queryKey: USER_ME_QUERY_KEY }),
    toast,
  })
  return {
    ...change,
    async sendVerification(typed: string): Promise<ChangeResult | 'invalid' | 'unchanged' | 'not unlocked' | 'error'> {
      const address = plain(typed)
      if (!isValidEmail(address)) {
        toast.showMessage(t('dynamic.errors.invalidEmail'))
        return 'invalid'
      }
      if (address === plain(current)) {
        toast.showMessage(t('profile.email.unchangedError'))
        return 'unchanged'
      }
      return send({ identifier: address, request: async () => (await requestProfileEmailVerification(address)).isEmailVerificationRequired })
    },
  }
}
