import { keccak_256 } from '@noble/hashes/sha3'
import { bytesToHex } from '@noble/hashes/utils'
import { logWarning } from '@/platform/log'
import { DYNAMIC_METADATA_KEYS, type AuthenticatedUser } from '@/wallet'
import { getPasscodeLocally, hasLocalPasscode } from './device-passcode'

/** Takes as long for a near miss as for any other text of that length. */
function constantTimeEquals(a: string, b: string): boolean {
  if (a.length !== b.length) return false
  let difference = 0
  for (let place = 0; place < a.length; place += 1) difference |= a.charCodeAt(place) ^ b.charCodeAt(place)
  return difference === 0
}

/** What earlier versions kept in the person's profile to check the passcode with. Only read today. */
export function buildPasscodeProfileValue(passcode: string, userId: string): string {
  return `0x${bytesToHex(keccak_256(`${userId}:${passcode}`))}`
}

function profileValue(user: AuthenticatedUser): string | null {
  const metadata = user.metadata as Record<string, unknown> | null | undefined
  const value = metadata?.[DYNAMIC_METADATA_KEYS.passcode]
  return typeof value === 'string' ? value : null
}

export const hasPasscodeInProfile = (user: AuthenticatedUser): boolean => Boolean(profileValue(user))

export async function verifyPasscodeLocally(passcode: string): Promise<boolean> {
  try {
    const kept = await getPasscodeLocally('verify')
    return Boolean(kept) && constantTimeEquals(kept!, passcode)
  } catch (error) {
    logWarning('[passcode] local verify failed', error)
    return false
  }
}

export function verifyPasscodeAgainstProfile(passcode: string, user: AuthenticatedUser): boolean {
  const kept = profileValue(user)
  return Boolean(user.userId) && kept !== null && constantTimeEquals(kept, buildPasscodeProfileValue(passcode, user.userId))
}

export async function verifyPasscodeForUnlock(passcode: string, user?: AuthenticatedUser | null): Promise<boolean> {
  // Somebody else's goes with this look, also where the storage refused to tell at the sign-in.
  if (user) await hasLocalPasscode(user.userId).catch(() => {})
  return (await verifyPasscodeLocally(passcode)) || (user ? verifyPasscodeAgainstProfile(passcode, user) : false)
}
