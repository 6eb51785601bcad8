/*
 * Wires the profile menu: its entries push their own pages, and the biometric switch is bound to
 * the session's unlock setting. The two referral entries get a handler only for a partner and an
 * operator respectively, and undefined otherwise.
 */
import { useRouter } from 'expo-router'
import { useReferralAccess } from '@/api'
import { ProfileScreen } from '@/features/profile/screens'
import { useGoBack } from '@/navigation'
import { useBiometricUnlock } from '@/session'

export default function ProfileRoute() {
  const router = useRouter()
  const goBack = useGoBack()
  const { isPartner, isOperator } = useReferralAccess()
  const { toggle, ...biometric } = useBiometricUnlock()
  // Returns a handler instead of navigating at once: open('/profile/faq') can be passed as a prop
  // and pushes only when it is called.
  const open = (address: string) => () => router.push(address)
  return (
    <ProfileScreen
      onClose={goBack}
      biometric={{ ...biometric, onChange: (enabled) => void toggle(enabled) }}
      onAccountPress={open('/profile/account')}
      onFaqPress={open('/profile/faq')}
      onContactPress={open('/profile/contact')}
      onLegalPress={open('/profile/legal')}
      onLearningCenterPress={open('/profile/learning-center')}
      onQrPress={open('/profile/qr')}
      onBackupAccessPress={open('/profile/backup-access')}
      onReferralPress={isPartner ? open('/profile/referral') : undefined}
      onReferralAdminPress={isOperator ? open('/profile/referral/admin') : undefined}
    />
  )
}
