import { useEffect, useState } from 'react'
import { useMe } from '@/api'
import {
  getNextOnboardingRoute,
  hasLocalPasscode,
  migrateWalletPasswordOffPasscode,
  persistVerifiedPasscode,
  savePasscodeLocally,
  shouldMigrateWalletPassword,
  useOnboardingStore,
  useSession,
  useSessionSkipStore,
  verifyPasscodeForUnlock,
  type OnboardingRoute,
} from '@/session'
import { Button, InputField, Text } from '@/ui'
import { typographyStyles } from '@/ui/tokens'
import { ensureEmbeddedWallet, logoutDynamic, useAuthenticatedUser, type AuthenticatedUser } from '@/wallet'
import { Sample, SideBySide } from './Samples'

/** What the gate says of whoever is there, and all that moves it. */
export function SessionGate({ onError }: { onError: (error: unknown) => void }) {
  const { signOut, closeAccount, session, ...answers } = useSession()
  const user = useAuthenticatedUser()
  const steps = useSteps(user)
  return (
    <>
      <Sample title="Gate">
        <Text {...typographyStyles.footnoteRegular} color="$textPrimary" testID="Gate">
          {JSON.stringify({ session: Boolean(session), ...answers, ...steps }, null, 1)}
        </Text>
      </Sample>
      {user && <Passcode user={user} />}
      {answers.isAuthenticated && (
        <SideBySide>
          <Button size="small" variant="destructive" onPress={() => signOut().catch(onError)}>
            Sign out
          </Button>
          <Button size="small" variant="destructive" onPress={() => closeAccount().catch(onError)}>
            Close account
          </Button>
          {/* The service's own log-out, past the app's: a session that ends by itself looks the same. */}
          <Button size="small" variant="secondary" onPress={() => logoutDynamic().catch(onError)}>
            End from outside
          </Button>
        </SideBySide>
      )}
    </>
  )
}

function useSteps(user: AuthenticatedUser | null): { nextStep: OnboardingRoute | 'nobody'; walletToMove?: boolean } {
  const { data: me } = useMe(user !== null)
  const skips = useSessionSkipStore()
  const { passcodeVersion, passcodeSavedThisSession: passcodeSaved, walletPasswordFacts: wallet } = useOnboardingStore()
  const [localPasscodePresent, setPresent] = useState<boolean | null>(null)
  const userId = user?.userId
  useEffect(() => {
    if (userId) hasLocalPasscode(userId).then(setPresent, () => setPresent(null))
  }, [userId, passcodeVersion])
  if (!user) return { nextStep: 'nobody' }
  return {
    nextStep: getNextOnboardingRoute(user, me, skips, { localPasscodePresent, passcodeSaved, wallet }),
    walletToMove: shouldMigrateWalletPassword(wallet, localPasscodePresent === true),
  }
}

function Passcode({ user }: { user: AuthenticatedUser }) {
  const [passcode, setPasscode] = useState('')
  const [outcome, setOutcome] = useState<string>()

  /** As after each accepted passcode, here with the outcome in sight. */
  const moveWallet = (times = 1) => {
    void ensureEmbeddedWallet(passcode, user.userId).catch(() => {})
    return Promise.all(Array.from({ length: times }, () => migrateWalletPasswordOffPasscode(passcode, user)))
  }
  const save = async () => {
    await savePasscodeLocally(passcode, user.userId)
    return moveWallet()
  }
  const type = async (times?: number) => {
    if (!(await verifyPasscodeForUnlock(passcode, user))) return 'wrong'
    await persistVerifiedPasscode(passcode, user)
    return moveWallet(times)
  }
  const show = (doing: Promise<unknown>) => {
    setOutcome('…')
    doing.then(String, String).then(setOutcome)
  }

  return (
    <Sample title={`Passcode · ${outcome ?? 'none typed'}`}>
      <InputField value={passcode} onChangeText={setPasscode} placeholder="Passcode" autoCapitalize="none" />
      <SideBySide>
        <Button size="small" onPress={() => show(save())}>
          Save passcode
        </Button>
        <Button size="small" onPress={() => show(type())}>
          Type passcode
        </Button>
        <Button size="small" variant="secondary" onPress={() => show(type(2))}>
          Type it twice at once
        </Button>
      </SideBySide>
    </Sample>
  )
}
