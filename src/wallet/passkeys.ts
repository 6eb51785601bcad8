import { logLine, logWarning } from '@/platform/log'
import { passkeySystem } from '@/platform/passkeys'
import type { Passkey } from '@/platform/wallet-service'
import { withoutAutoLock } from './auto-lock'
import { callDynamic } from './call-dynamic'
import { callToSignIn } from './call-to-sign-in'
import { dynamicClient, type AuthenticatedUser } from './client'
import { DynamicRequestError, getDynamicErrorCode, type DynamicErrorCode } from './dynamic-error'
import { settlePasskeyCeremony } from './passkey-ceremony'
import { forgetPasskeyOnDevice, rememberPasskeyOnDevice } from './passkey-on-device'
import { completeSignIn, refreshDynamicUser } from './signed-in-user'

/** One passkey as the service lists it. */
export type PasskeyEntry = Passkey

const NOBODY_CLOSES_FASTER_MS = 350

/** One of the systems tells of a missing passkey as if the person had closed the prompt, but faster than anybody can. */
export const isMissingPasskey = (code: DynamicErrorCode, system: string, elapsedMs: number): boolean =>
  code === 'passkeyNotFound' || (code === 'passkeyCancelled' && system === 'ios' && elapsedMs < NOBODY_CLOSES_FASTER_MS)

export async function signInWithPasskey(): Promise<void> {
  const operation = 'signInWithPasskey'
  const start = Date.now()
  logLine('[passkey] signIn start', passkeySystem(), { hasToken: Boolean(dynamicClient.auth.token) })
  try {
    await withoutAutoLock(() => callToSignIn(operation, () => settlePasskeyCeremony(operation, dynamicClient.auth.passkey.signIn())))
  } catch (error) {
    if (!isMissingPasskey(getDynamicErrorCode(error), passkeySystem(), Date.now() - start)) throw error
    await forgetPasskeyOnDevice()
    throw new DynamicRequestError({ code: 'passkeyNotFound', operation, message: 'No passkey for this device', cause: error })
  }
  const user = await completeSignIn()
  logLine('[passkey] auth completed', user?.userId)
}

const passkeyCredentialIds = (user: AuthenticatedUser | null): Set<string> =>
  new Set(user?.verifiedCredentials?.filter(({ format }) => format === 'passkey').map(({ id }) => id))

export const hasPasskeyCredential = (user: AuthenticatedUser): boolean => passkeyCredentialIds(user).size > 0

/** Adds a passkey. It counts once the server lists it, whatever the prompt has said. */
export async function registerPasskeyWithVerification(): Promise<AuthenticatedUser> {
  const operation = 'registerPasskey'
  const before = passkeyCredentialIds(dynamicClient.auth.authenticatedUser ?? (await refreshDynamicUser()))
  let user: AuthenticatedUser | null
  try {
    await withoutAutoLock(() => callDynamic(operation, () => settlePasskeyCeremony(operation, dynamicClient.passkeys.register())))
    user = await refreshDynamicUser()
  } catch (error) {
    if (!(error instanceof DynamicRequestError) || error.operation !== operation || error.code !== 'passkeyFailed') throw error
    user = await refreshDynamicUser().catch(() => null)
    const isListed = [...passkeyCredentialIds(user)].some((id) => !before.has(id))
    logWarning('[passkey] register did not settle — server check', isListed)
    if (!isListed) throw error
  }
  if (!user || !hasPasskeyCredential(user)) {
    throw new DynamicRequestError({ code: 'passkeyFailed', operation, message: 'Passkey credential not found after registration' })
  }
  void rememberPasskeyOnDevice(user.userId)
  return user
}

export const getPasskeys = (): Promise<PasskeyEntry[]> => callDynamic('getPasskeys', () => dynamicClient.passkeys.get())

/** Removes a passkey. It is gone once the server no longer lists it, whatever became of the answer. */
export async function deletePasskey(passkeyId: string): Promise<void> {
  try {
    await callDynamic('deletePasskey', () => dynamicClient.passkeys.delete({ passkeyId }))
  } catch (error) {
    const left = await getPasskeys().catch(() => null)
    if (!left || left.some(({ id }) => id === passkeyId)) throw error
  }
  // Nobody can tell which passkey lives on this device, so its marker goes with any of them.
  await forgetPasskeyOnDevice()
  await refreshDynamicUser().catch(() => logWarning('[passkey] removed, but the person was not read anew'))
}

/** Whether the person keeps another way in. */
export function canRemovePasskey(user: AuthenticatedUser, passkeyCount: number): boolean {
  if (passkeyCount > 1) return true
  return (user.verifiedCredentials ?? []).some(
    ({ format, email, phoneNumber }) => format === 'oauth' || (format === 'email' && Boolean(email)) || (format === 'phoneNumber' && Boolean(phoneNumber)),
  )
}
