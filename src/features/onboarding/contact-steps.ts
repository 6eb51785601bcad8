/*
 * Saves a phone number or an email address to the signed-in user's profile, then waits until the
 * service shows a verified one. Input is normalized and compared with what the profile holds, so
 * repeating a step does not write the same value again.
 */
import { hasVerifiedEmail, hasVerifiedPhone } from '@/session'
import { CodedError } from '@/platform/coded-error'
import { refreshDynamicUser, refreshUntilShown, updateDynamicUser, type AuthenticatedUser } from '@/wallet'

type User = AuthenticatedUser | null

/**
 * An empty result from the refreshes becomes a coded error, which callers can tell apart from
 * invalid input.
 */
async function userOnce(isVerified: (user: User) => boolean): Promise<User> {
  const user = await refreshUntilShown(isVerified)
  if (!user) throw new CodedError('verification_pending')
  return user
}

export async function savePhoneNumberStep(text: string, user?: User): Promise<User> {
  const { e164ToDynamicProfilePhoneFields, formatPhoneE164 } = await import('@/i18n/phone')
  const number = formatPhoneE164(text)
  if (!number) throw new Error('Invalid phone number')
  const owner = user ?? (await refreshDynamicUser())
  const fields = e164ToDynamicProfilePhoneFields(number)
  // The service keeps the national digits apart from their country.
  const known = formatPhoneE164(owner?.phoneNumber ?? '', owner?.country?.toUpperCase())
  // When the number yields no profile fields nothing is written, and the wait below decides the
  // result.
  if (fields && known !== number) await updateDynamicUser(fields)
  return userOnce(hasVerifiedPhone)
}

/** Leaves the address alone once any is verified. */
export async function saveEmailStep(text: string, user?: User): Promise<User> {
  const email = text.trim().toLowerCase()
  if (!email) throw new Error('Invalid email')
  const owner = user ?? (await refreshDynamicUser())
  if (owner && !hasVerifiedEmail(owner) && owner.email?.trim().toLowerCase() !== email) await updateDynamicUser({ email })
  return userOnce(hasVerifiedEmail)
}
