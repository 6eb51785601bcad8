/*
 * Asks the listed screens of the wallet service to hide, all at once, and bounds the joint wait
 * with a limit of 1500 ms.
 */
import { endsWithin } from '@/platform/ends-within'
import { dynamicClient } from './client'

const LONGEST_WAIT_MS = 1500

/** Closes the service's own screens if somebody is signed in. Never fails. */
export async function hideDynamicUi(): Promise<void> {
  if (dynamicClient.auth.token) await hideDynamicUiForLogout()
}

export async function hideDynamicUiForLogout(): Promise<void> {
  const { auth, userProfile, fundingOptions, mfa } = dynamicClient.ui
  const screens = [auth, userProfile, fundingOptions, mfa.manage, mfa.chooseType, mfa.qrCode, mfa.otpVerification, mfa.viewBackupCodes, mfa.enterBackupCodes]
  // The async arrow turns a hide() that throws at once into a rejection, which allSettled absorbs,
  // so one screen cannot keep the others from being asked.
  await endsWithin(LONGEST_WAIT_MS, Promise.allSettled(screens.map(async (screen) => screen.hide())))
}
