import { endsWithin } from '@/platform/ends-within'
import { logWarning } from '@/platform/log'
import type { UserFields, UserUpdate } from '@/platform/wallet-service'
import { callDynamic } from './call-dynamic'
import { dynamicClient, type AuthenticatedUser } from './client'
import { DynamicRequestError, isRateLimitError } from './dynamic-error'
import { hideScreensAskingForMore, refreshDynamicUser } from './signed-in-user'

/** Whether a change still waits for a code sent to the new address or number. */
export type UserUpdateResult = UserUpdate

/** What to change, or how to tell from the person's record as it is when the turn comes; null sends nothing. */
export type UserChange = UserFields | ((user: AuthenticatedUser) => UserFields | null)

const RETRY_AFTER_MS = 1500
const LONGEST_TURN_MS = 60000

let lastUpdate: Promise<unknown> = Promise.resolve()

/** The address or number that was asked for last. */
let lastContact: UserFields | null = null

/** Updates run one after another, whoever asks. Each fails for its own caller only. */
export function updateDynamicUser(change: UserChange, userId = dynamicClient.auth.authenticatedUser?.userId): Promise<UserUpdateResult> {
  const update = lastUpdate.then(() => run(change, userId))
  // The service takes what is under way with it when it is loaded anew, and such an update never ends.
  lastUpdate = lastUpdate.then(() => endsWithin(LONGEST_TURN_MS, update)).catch(() => {})
  return update
}

/** Cancels nothing; the next update just waits for none of the earlier ones. */
export function resetDynamicUpdateUserChain(): void {
  lastUpdate = Promise.resolve()
}

async function run(change: UserChange, userId: string | undefined): Promise<UserUpdateResult> {
  try {
    return await send(change, userId)
  } catch (error) {
    if (!isRateLimitError(error)) throw error
    await new Promise((resolve) => setTimeout(resolve, RETRY_AFTER_MS))
    return send(change, userId)
  }
}

async function send(change: UserChange, userId: string | undefined): Promise<UserUpdateResult> {
  const { auth } = dynamicClient
  // The service changes whoever is signed in, and while the update waited that may have become somebody else.
  const isOther = (user: AuthenticatedUser | null) => Boolean(userId && user && user.userId !== userId)
  if (isOther(auth.authenticatedUser)) throw otherPerson()

  const isMade = typeof change === 'function'
  const user = (!isMade && auth.authenticatedUser) || (await refreshDynamicUser())
  if (!user || isOther(user) || isOther(auth.authenticatedUser)) throw otherPerson()
  const fields = isMade ? change(user) : change
  if (!fields) return { isEmailVerificationRequired: false, isSmsVerificationRequired: false }
  if (fields.email || fields.phoneNumber) lastContact = fields
  return callDynamic('updateUser', () => auth.updateUser(fields)).catch((error: DynamicRequestError) => {
    throw nameTaken(error, fields)
  })
}

/** The service says only that something is taken. */
function nameTaken(error: DynamicRequestError, { email, phoneNumber }: UserFields): DynamicRequestError {
  const code = email ? 'emailTaken' : phoneNumber && 'phoneTaken'
  return code && error.code === 'tagTaken' ? new DynamicRequestError({ ...error, code, message: error.message, cause: error.cause }) : error
}

const otherPerson = () => new DynamicRequestError({ code: 'updateUserFailed', operation: 'updateUser', message: 'The person to update is no longer signed in' })

const isSame = (text?: string | null, wanted?: string) => wanted !== undefined && text?.toLowerCase() === wanted.toLowerCase()

const isConfirmed = ({ email, phoneNumber, country }: UserFields, user: AuthenticatedUser | null): boolean =>
  (user?.verifiedCredentials ?? []).some((credential) => {
    if (credential.format === 'email') return isSame(credential.email, email)
    return credential.format === 'phoneNumber' && isSame(credential.phoneNumber, phoneNumber) && isSame(user?.country, country)
  })

export async function verifyUserUpdateOtp(code: string): Promise<void> {
  try {
    await callDynamic('verifyUserUpdateOtp', () => dynamicClient.auth.verifyUserUpdateOtp(code))
  } catch (failure) {
    // A code is taken once. If only its answer was lost, the change holds, and no other try would succeed.
    if (lastContact && isConfirmed(lastContact, await refreshDynamicUser().catch(() => null))) return
    throw failure
  }
  void hideScreensAskingForMore()
  // The change holds, whether or not the person can be read now.
  await refreshDynamicUser().catch((error) => logWarning('[auth] no refresh after an update', error))
}
