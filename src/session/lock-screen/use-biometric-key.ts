/*
 * Opens the locked app with the system's face or finger prompt, by itself when the screen comes to
 * the front and again at a press of the key. Each return to the front looks up whether the key can
 * be shown, and apart from that decides whether to prompt at once. A passed match is not enough:
 * the stored passcode must be readable, a user signed in and the screen still there. Only then is
 * the wallet opened in the background and the lock lifted. Otherwise the keypad remains.
 */
import { useCallback, useEffect, useRef, useState } from 'react'
import { translate } from '@/i18n'
import { currentAppState, onAppStateChange } from '@/platform/app-state'
import { askForBiometric, hasBiometricHardware, isBiometricEnrolled } from '@/platform/biometrics'
import { logLine, logWarning } from '@/platform/log'
import { useIsThere } from '@/ui/hooks'
import { dynamicClient } from '@/wallet'
import { useAppLockStore } from '../app-lock-store'
import { isBiometricEnabledLocally, readLocalBiometricFlag, resolveBiometricEnabled, saveBiometricEnabledLocally } from '../biometric-choice'
import { getPasscodeLocally, hasLocalPasscode, isLegacyGatedPasscode } from '../device-passcode'
import { usesFaceBiometrics } from '../face-or-finger'
import { openWalletBehind } from '../wallet-password'

type Key = { isFace: boolean }

const currentUserId = () => dynamicClient.auth.authenticatedUser?.userId

/** Enrolment is left to the prompt: it alone knows for sure. */
async function findKey(): Promise<Key | null> {
  if (!(await isBiometricEnabledLocally())) return null
  // The checks run in turn and stop at the first that rules the key out.
  if ((await isLegacyGatedPasscode()) || !(await hasLocalPasscode(currentUserId())) || !(await hasBiometricHardware())) return null
  return { isFace: await usesFaceBiometrics() }
}

/** Whether the system's prompt should open now. "undecided" leaves the question for the next return to the app. */
async function decide(isAutomatic: boolean): Promise<'ask' | 'decided' | 'undecided'> {
  if (isAutomatic && useAppLockStore.getState().suppressBiometricOnce) {
    logLine('[applock] biometric suppressed — unlock follows an interactive sign-in')
    return 'decided'
  }
  if (await isLegacyGatedPasscode()) {
    logLine('[applock] biometric skipped — legacy gated passcode, keypad migrates it')
    return 'decided'
  }
  const flag = await readLocalBiometricFlag()
  if (!resolveBiometricEnabled(flag)) {
    logLine('[applock] biometric decision', { flag, enabled: false })
    // A flag of null means no choice could be read, so the automatic try is given back. A stored
    // refusal settles the matter for this lock.
    return flag === null ? 'undecided' : 'decided'
  }
  const [hardware, enrolled] = await Promise.all([hasBiometricHardware(), isBiometricEnrolled()])
  logLine('[applock] biometric decision', { flag, enabled: true, hardware, enrolled })
  // Only the automatic try stops here. A press goes on to the prompt, whose answer can then report
  // a missing enrolment.
  if (isAutomatic && !(hardware && enrolled)) return 'decided'
  return (await hasLocalPasscode(currentUserId())) ? 'ask' : 'decided'
}

async function ask() {
  const message = (await usesFaceBiometrics()) ? 'appLock.biometricPrompt' : 'appLock.biometricPromptFingerprint'
  logLine('[applock] biometric prompt opens')
  const answer = await askForBiometric({ message: translate(message), cancelLabel: translate('appLock.usePasscode') })
  logLine('[applock] biometric prompt closed', answer)
  return answer
}

/** The keypad's biometric key, and the prompt that opens once by itself for each lock. */
export function useBiometricKey() {
  const [key, setKey] = useState<Key | null>(null)
  const [isAsking, setAsking] = useState(false)
  // Numbers the lookups, as two may overlap when the app comes forward twice. If the first ends
  // after the second, its number 1 no longer equals 2 and its result is dropped.
  const latestLook = useRef(0)
  const isShown = useIsThere()

  const look = useCallback(async () => {
    const current = ++latestLook.current
    const found = await findKey().catch(() => null)
    if (current === latestLook.current) setKey(found)
  }, [])

  const unlock = useCallback(
    async (isAutomatic: boolean) => {
      const decision = await decide(isAutomatic)
      if (decision !== 'ask') return decision
      setAsking(true)
      const answer = await ask().finally(() => setAsking(false))
      if (!answer.success) {
        // Switching the choice off before looking again makes the key vanish. Other failures, such
        // as choosing the passcode, leave it in place.
        if (answer.error === 'not_enrolled') {
          logLine('[applock] prompt reports no enrollment — dropping the biometric opt-in')
          await saveBiometricEnabledLocally(false)
          await look()
        }
        return 'decided'
      }
      const passcode = await getPasscodeLocally('app-lock').catch((error) => {
        logWarning('[applock] passcode read failed after a passed match', error)
        return null
      })
      const userId = currentUserId()
      // The user is read after the prompt, since a sign-out may have happened while it was open.
      if (!passcode || !userId || !isShown.current) return 'decided'
      void openWalletBehind(passcode, userId)
      useAppLockStore.getState().unlock()
      return 'decided'
    },
    [look, isShown],
  )

  const hasTried = useRef(false)
  useEffect(() => {
    const comeToFront = () => {
      void look()
      // A lock in the background draws this screen while nobody looks.
      if (hasTried.current || currentAppState() !== 'active') return
      // Set before the decision is known, so a second return to the front cannot open another
      // prompt meanwhile. An undecided answer resets it, while an error leaves it set.
      hasTried.current = true
      unlock(true).then(
        (decision) => void (hasTried.current = decision !== 'undecided'),
        (error) => logWarning('[applock] biometric unlock failed', error),
      )
    }
    comeToFront()
    return onAppStateChange((state) => state === 'active' && comeToFront())
  }, [look, unlock])

  const press = () => void unlock(false).catch((error) => logWarning('[applock] biometric unlock failed', error))
  return { press: key && !isAsking ? press : undefined, isFace: key?.isFace ?? false }
}
