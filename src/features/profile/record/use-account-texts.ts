import { useTranslation } from '@/i18n'
import { useAccountUserData } from './account-user-data'
import { formatUlveraHandle, resolveAccountDisplayValue } from './display-texts'
import { useProfileStore } from './profile-store'

/** The person's details in words. Null: not known yet, which is not the same as "Not set". */
export function useAccountTexts() {
  const notSet = useTranslation().t('profile.common.notSet')
  const account = useAccountUserData()
  const local = useProfileStore()
  const text = (field: 'preferredName' | 'ulveraTag' | 'phone' | 'email'): string | null =>
    resolveAccountDisplayValue(account[field], local[field], account.isComplete ? notSet : '') || null
  const tag = text('ulveraTag')
  return { preferredName: text('preferredName'), handle: tag && formatUlveraHandle(tag, notSet), phone: text('phone'), email: text('email') }
}
