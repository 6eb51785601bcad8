/*
 * Prints what the session gate answers as JSON, beside the buttons that change it. The answers of
 * `useSession` are joined with the place and the wallet question worked out from the user's facts.
 * The passcode part appears once there is a user, the ways out once `isAuthenticated` holds.
 * Failures of the ways out go to `onError`, while those of the passcode part become its outcome
 * text.
 */
import { useState } from 'react'
import { useMe } from '@/api'
import {
  migrateWalletPasswordOffPasscode,
  persistVerifiedPasscode,
  placeFor,
  savePasscodeLocally,
  shouldMigrateWalletPassword,
  useFacts,
  useSession,
  verifyPasscodeForUnlock,
} from '@/session'
import { Button, InputField, Text } from '@/ui'
import { typographyStyles } from '@/ui/tokens'
import { ensureEmbeddedWallet, logoutDynamic, useAuthenticatedUser, type AuthenticatedUser } from '@/wallet'
import { Sample, SideBySide } from './Samples'

/** What the gate says of whoever is there, and all that moves it. */
export function SessionGate({ onError }: { onError: (error: unknown) => void }) {
  // `session` is taken out so that only its presence is printed, not its content.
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

function useSteps(user: AuthenticatedUser | null) {
  const { data: me } = useMe(user !== null)
  const facts = useFacts(user, me)
  // Without facts both are undefined, `walletToMove` becomes undefined too, and JSON.stringify
  // leaves it out of the text.
  const { wallet, localPasscodePresent } = facts?.passcode ?? {}
  // A passcode whose presence isn't known yet counts as not present.
  return { place: placeFor(facts), walletToMove: wallet && shouldMigrateWalletPassword(wallet, localPasscodePresent === true) }
}

function Passcode({ user }: { user: AuthenticatedUser }) {
  const [passcode, setPasscode] = useState('')
  const [outcome, setOutcome] = useState<string>()

  /** As after each accepted passcode, here with the outcome in sight. */
  const moveWallet = (times = 1) => {
    // Started but not awaited, and its failure is dropped, so the outcome tells of the migration
    // alone.
    void ensureEmbeddedWallet(passcode, user.userId).catch(() => {})
    // With `times` at 2, both migrations start before either is awaited, so they overlap. One
    // failure is enough to make the outcome a failure.
    return Promise.all(Array.from({ length: times }, () => migrateWalletPasswordOffPasscode(passcode, user)))
  }
  const save = async () => {
    // Awaited first: if saving fails, the wallet isn't touched and the error becomes the outcome.
    await savePasscodeLocally(passcode, user.userId)
    return moveWallet()
  }
  const type = async (times?: number) => {
    // A wrong passcode ends here, before anything is persisted or moved.
    if (!(await verifyPasscodeForUnlock(passcode, user))) return 'wrong'
    await persistVerifiedPasscode(passcode, user)
    return moveWallet(times)
  }
  const show = (doing: Promise<unknown>) => {
    setOutcome('…')
    // `String` handles both a result and an error, so the dots are replaced either way. Results of
    // two migrations are joined by a comma, as in 'a,b'.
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
