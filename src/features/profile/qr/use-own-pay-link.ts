import { useMe } from '@/api'
import { useTranslation } from '@/i18n'
import { buildDepositQrLink } from '@/navigation/pay-links'
import { useAccountUserData } from '../record'

/** The person's tag as it is shown, nothing while it is unknown, and the address at which they can be paid. */
export function useOwnPayLink(): { tag?: string; paymentLink?: string } {
  const { t } = useTranslation()
  const { ulveraTag } = useAccountUserData()
  const { data: me } = useMe()
  if (ulveraTag) return { tag: `@${ulveraTag.replace(/^@+/, '')}`, paymentLink: buildDepositQrLink(ulveraTag) }
  return { tag: me && t('profile.common.notSet') }
}
