import { dynamicClient } from './client'

const LONGEST_WAIT_MS = 1500

/** Closes the service's own screens if somebody is signed in. Never fails. */
export async function hideDynamicUi(): Promise<void> {
  if (dynamicClient.auth.token) await hideDynamicUiForLogout()
}

export async function hideDynamicUiForLogout(): Promise<void> {
  const { auth, userProfile, fundingOptions, mfa } = dynamicClient.ui
  const screens = [
    auth,
    userProfile,
    fundingOptions,
    mfa.manage,
    mfa.chooseType,
    mfa.qrCode,
    mfa.otpVerification,
    mfa.viewBackupCodes,
    mfa.enterBackupCodes,
  ]
  let timer: ReturnType<typeof setTimeout> | undefined
  const longEnough = new Promise((resolve) => (timer = setTimeout(resolve, LONGEST_WAIT_MS)))
  await Promise.race([Promise.allSettled(screens.map(async (screen) => screen.hide())), longEnough])
  clearTimeout(timer)
}
