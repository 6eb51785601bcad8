/*
 * Backs a switch for biometric unlock with what the device and the stored choice say. A probe runs
 * on mount and whenever the app becomes active, and its answer is held as one snapshot from which
 * the flags are read. A toggle saves first and then patches that snapshot, or reads the stored
 * choice back when the save fails. Probes and toggles share one counter, so an answer that has
 * been overtaken is dropped.
 */
import { useEffect, useRef, useState } from 'react'
import { useTranslation } from '@/i18n'
import { onAppStateChange } from '@/platform/app-state'
import { hasBiometricHardware, isBiometricEnrolled } from '@/platform/biometrics'
import { codeOf } from '@/platform/coded-error'
import { openAppSettings } from '@/platform/links-out'
import { logWarning } from '@/platform/log'
import { showSystemAlert } from '@/platform/system-alert'
import { useAuthenticatedUser } from '@/wallet'
import { isBiometricEnabledLocally } from './biometric-choice'
import { BIOMETRIC_ENROLL_FAILED, saveBiometricStep } from './biometric-step'
import { usesFaceBiometrics } from './face-or-finger'

export type BiometricUnlockState = {
  /** The device has something to recognise people with. */
  available: boolean
  isFace: boolean
  enabled: boolean
  isBusy: boolean
  /** Tells whether the change holds. */
  toggle: (enabled: boolean) => Promise<boolean>
}

type Probe = { available: boolean; enrolled: boolean; isFace: boolean; enabled: boolean }

async function probe(): Promise<Probe> {
  const [available, enrolled, isFace, chosen] = await Promise.all([hasBiometricHardware(), isBiometricEnrolled(), usesFaceBiometrics(), isBiometricEnabledLocally()])
  // A choice to use biometrics counts only while somebody is enrolled.
  return { available, enrolled, isFace, enabled: chosen && enrolled }
}

/** What stands behind the profile's switch for biometrics. */
export function useBiometricUnlock(): BiometricUnlockState {
  const { t } = useTranslation()
  const user = useAuthenticatedUser()
  const [last, setLast] = useState<Probe | null>(null)
  const [isBusy, setBusy] = useState(false)
  // Number of the newest look. If look 1 answers after look 2 has begun, 1 !== 2 and its answer is
  // dropped.
  const latestLook = useRef(0)

  useEffect(() => {
    const look = () => {
      const current = ++latestLook.current
      probe().then(
        (found) => current === latestLook.current && setLast(found),
        (error) => logWarning('[biometric] probe failed', error),
      )
    }
    look()
    const stop = onAppStateChange((state) => state === 'active' && look())
    return () => {
      // Outdates a probe still under way, so that it sets no state after the unmount.
      latestLook.current += 1
      stop()
    }
  }, [])

  const offerSettings = async () => {
    const goes = await showSystemAlert({
      title: t('profile.biometric.permissionTitle'),
      message: t('profile.biometric.permissionMessage'),
      cancelLabel: t('biometric.cancel'),
      confirmLabel: t('profile.biometric.openSettings'),
    })
    if (goes) await openAppSettings()
  }

  const toggle = async (enabled: boolean) => {
    setBusy(true)
    try {
      await saveBiometricStep(enabled ? 'enabled' : 'skipped', user)
      // A look that began before knows nothing of the change.
      latestLook.current += 1
      // Turning on proves that somebody is enrolled, so false || true gives true; turning off
      // keeps what the probe found.
      setLast((before) => before && { ...before, enabled, enrolled: before.enrolled || enabled })
      return true
    } catch (error) {
      const isRefusal = codeOf(error) === BIOMETRIC_ENROLL_FAILED
      // Whoever is enrolled and was refused is not sent away. The offer is not awaited, so the
      // answer to the caller does not hang on the dialog.
      if (isRefusal && !last?.enrolled) void offerSettings().catch(() => {})
      latestLook.current += 1
      // After a failed save the storage decides what the switch shows; if it cannot be read
      // either, the switch shows off.
      const chosen = await isBiometricEnabledLocally().catch(() => false)
      setLast((before) => before && { ...before, enabled: chosen })
      return false
    } finally {
      setBusy(false)
    }
  }

  return { available: last?.available ?? false, isFace: last?.isFace ?? false, enabled: last?.enabled ?? false, isBusy, toggle }
}
