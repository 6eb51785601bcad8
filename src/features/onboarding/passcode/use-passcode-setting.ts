import { useEffect, useEffectEvent, useReducer, useRef, useState } from 'react'
import { codeOf } from '@/platform/coded-error'
import { logWarning } from '@/platform/log'
import { BIOMETRIC_ENROLL_FAILED, hasLocalPasscode, holdSignedOutSide, mayChoosePasscode, PASSCODE_LENGTH, saveBiometricStep, usePasscodeRest } from '@/session'
import { dynamicClient, type AuthenticatedUser } from '@/wallet'
import { useOnboardingNavigation } from '../use-onboarding-navigation'
import { findBiometricOffer } from './biometric-offer'
import { isExistingPasscode } from './existing-passcode'
import { keepPasscode } from './keep-passcode'
import { nextEntry, nothingTyped, type PasscodeEntry, type PasscodeScreenMode } from './passcode-entry'

export type BiometricOffer = { passcode: string; kind: 'face' | 'fingerprint'; hasFailed: boolean }

/** From the first digit to the next step: entries, the offer of biometrics, and the save. */
export function usePasscodeSetting(mode: PasscodeScreenMode) {
  const { saveAndContinue, isSubmitting, error } = useOnboardingNavigation()
  const [entry, send] = useReducer(nextEntry, mode, nothingTyped)
  const [offer, setOffer] = useState<BiometricOffer | null>(null)
  const isOffering = offer !== null

  // A stored passcode can complete the onboarding, and home would take the offer away.
  useEffect(() => (isOffering ? holdSignedOutSide() : undefined), [isOffering])

  const rest = usePasscodeRest()

  /** Why an earlier passcode is not taken, if it is not. Only a wrong one costs time. */
  const refusalOf = async (passcode: string): Promise<PasscodeEntry['problem']> => {
    if (rest.isResting()) return 'tooManyAttempts'
    const user = dynamicClient.auth.authenticatedUser
    const isRight = user !== null && (await isExistingPasscode(passcode, user))
    if (isRight === null) return 'notChecked'
    if (isRight) return null
    await rest.countWrong()
    return 'restoreMismatch'
  }

  const accept = useEffectEvent(async (passcode: string, isCurrent: () => boolean) => {
    const problem = mode === 'restore' ? await rest.inTurn(() => refusalOf(passcode)) : null
    if (problem) return isCurrent() ? send({ does: 'refuse', problem }) : undefined
    const kind = await findBiometricOffer(mode)
    if (!isCurrent()) return
    if (kind) setOffer({ passcode, kind, hasFailed: false })
    else await save(passcode)
  })

  useEffect(() => {
    if (entry.digits.length < PASSCODE_LENGTH) return
    let isCurrent = true
    void accept(entry.digits, () => isCurrent)
    return () => void (isCurrent = false)
  }, [entry.digits])

  /** What this page has stored, be it only in part, it may store once more. */
  const isOurs = useRef(false)

  const save = async (passcode: string, choice?: 'enabled' | 'skipped') => {
    let isOfferOpen = false
    try {
      await saveAndContinue(async () => {
        const owner = dynamicClient.auth.authenticatedUser
        // Whoever has a passcode here keeps it. The lock will ask for it.
        const hasOther = !isOurs.current && owner !== null && (await hasLocalPasscode(owner.userId))
        if (mode === 'create' && (hasOther || !mayChoosePasscode())) {
          setOffer(null)
          return owner
        }
        isOurs.current = true
        const user = await keepPasscode(passcode)
        if (choice) {
          isOfferOpen = true
          await keepChoice(choice, user)
          isOfferOpen = false
        }
        setOffer(null)
        return user
      })
    } catch {
      // The offer tells of its own failure; any other one is told beneath it.
      setOffer((open) => (isOfferOpen && open ? { ...open, hasFailed: true } : null))
      send({ does: 'refuse', problem: 'notSaved' })
    }
  }

  const keepChoice = async (choice: 'enabled' | 'skipped', user: AuthenticatedUser) => {
    try {
      await saveBiometricStep(choice, user)
    } catch (failure) {
      if (mode === 'create' || codeOf(failure) === BIOMETRIC_ENROLL_FAILED) throw failure
      logWarning('[passcode] restore: preference write failed, local opt-in stands', failure)
    }
  }

  const answerOffer = (choice: 'enabled' | 'skipped') => {
    if (!offer || isSubmitting) return
    setOffer({ ...offer, hasFailed: false })
    void save(offer.passcode, choice)
  }

  return {
    entry,
    send,
    type(digit: number): void {
      if (isSubmitting) return
      send(mode === 'restore' && rest.isResting() ? { does: 'refuse', problem: 'tooManyAttempts' } : { does: 'type', digit })
    },
    erase: () => send({ does: 'erase' }),
    offer,
    answerOffer,
    isSubmitting,
    error: isOffering ? null : error,
  }
}
