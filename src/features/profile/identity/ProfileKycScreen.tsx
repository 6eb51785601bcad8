import { useIsFocused } from 'expo-router'
import { useKycStatus, useLastingFailure, type RainKycStatus } from '@/api'
import { useTranslation } from '@/i18n'
import { useAccountUserData } from '../record'
import { buildProfileKycFields } from './kyc-fields'
import { ProfileKycStatusPlaceholder, ProfileKycStatusScreen } from './ProfileKycStatusScreen'
import { hasKycStatusScreen, useEnterKycFlow } from './use-enter-kyc-flow'

type ProfileKycScreenProps = { onBack: () => void; onStartVerification: (status: RainKycStatus) => void; onContactSupport: () => void }

/** How the card issuer's check stands, or the way into it. */
export function ProfileKycScreen({ onBack, onStartVerification, onContactSupport }: ProfileKycScreenProps) {
  const { t, i18n } = useTranslation()
  const { kyc, isComplete } = useAccountUserData()
  // Somebody whose check could not be read may have passed it long ago.
  const check = useKycStatus()
  const { data, error } = useLastingFailure('check', check)
  const hasStatus = data !== undefined && hasKycStatusScreen(data.status, data.terminal === true)
  // Nobody is shown reasons that may no longer hold.
  const isOld = data?.status === 'rejected' && check.isFetching
  // A review may end in something to do while another page lies on top.
  useEnterKycFlow(useIsFocused() && data !== undefined && !hasStatus && !isOld, () => data && onStartVerification(data))

  if (!hasStatus)
    return <ProfileKycStatusPlaceholder onBack={onBack} hasFailed={error !== null && !data} isReading={check.isFetching} onRetry={() => void check.refetch()} />
  return (
    <ProfileKycStatusScreen
      status={data.status}
      title={t('profile.account.kycTitle')}
      fields={isComplete ? buildProfileKycFields(kyc.profile, i18n.language) : null}
      onBack={onBack}
      onContactSupport={onContactSupport}
    />
  )
}
