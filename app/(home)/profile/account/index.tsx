/*
 * Opens a page for each detail of the account. Signing out and closing the account go straight to
 * the session, and this route navigates nowhere after them.
 */
import { useRouter } from 'expo-router'
import { ProfileAccountScreen } from '@/features/profile/screens'
import { useGoBack } from '@/navigation'
import { useSession } from '@/session'

export default function ProfileAccountRoute() {
  const router = useRouter()
  const goBack = useGoBack()
  const { signOut, closeAccount } = useSession()
  // Returns a handler instead of navigating at once: open('phone') leads to /profile/account/phone
  // when pressed.
  const open = (page: string) => () => router.push(`/profile/account/${page}`)
  return (
    <ProfileAccountScreen
      onBack={goBack}
      onPreferredNamePress={open('preferred-name')}
      onUlveraTagPress={open('ulvera-tag')}
      onPhonePress={open('phone')}
      onEmailPress={open('email')}
      onKycPress={open('kyc')}
      onDueKycPress={open('kyc-due')}
      onSignOut={signOut}
      onCloseAccount={closeAccount}
    />
  )
}
