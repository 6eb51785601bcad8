import { claimUsername, updateMe, USER_ME_QUERY_KEY, type UserMe, type UserProfileUpdate } from '@/api'
import { keepAnswer } from '@/api/keep-answer'
import { lateWrite, queryClient } from '@/api/query-client'
import { withinSession } from '@/api/session-counter'
import { i18n } from '@/i18n'
import { toIsoDate } from '@/i18n/dates'
import { CodedError } from '@/platform/coded-error'
import { mayChoosePasscode, noteFinishedProfile, savePasscodeLocally } from '@/session'
import { ensureEmbeddedWallet, refreshDynamicUser, type AuthenticatedUser } from '@/wallet'
import { parseBirthDate } from './birth-date'
import { fetchOnboardingMe } from './next-step'

type User = AuthenticatedUser | null

export type HomeAddress = { street: string; city: string; zip: string; apartment?: string }

async function keepInRecord(update: UserProfileUpdate): Promise<void> {
  const write = lateWrite()
  keepAnswer(await updateMe(update), write)
}

export async function saveCountryStep(country: string, user?: User): Promise<User> {
  await keepInRecord({ country: country.toUpperCase(), locale: i18n.language })
  return user ?? refreshDynamicUser()
}

/** Takes the date as its field gives it: "05.03.1990". */
export async function saveDateOfBirthStep(text: string, user?: User): Promise<User> {
  const date = parseBirthDate(text)
  if (!date) throw new Error('Invalid birth date')
  await keepInRecord({ dateOfBirth: toIsoDate(date) })
  return user ?? refreshDynamicUser()
}

export async function saveHomeAddressStep({ street, city, zip, apartment }: HomeAddress, user?: User): Promise<User> {
  const flat = apartment?.trim()
  await keepInRecord({ address: street.trim(), city: city.trim(), zipCode: zip.trim(), ...(flat && { apartment: flat }) })
  return user ?? refreshDynamicUser()
}

/** Sends only what `me` does not say yet, so that a second try does not repeat what the first one has saved. */
export async function saveProfileStep(firstName: string, lastName: string, tag: string, me: UserMe | null, user?: User): Promise<User> {
  const names = { firstName: firstName.trim(), lastName: lastName.trim() }
  if (names.firstName !== (me?.firstName ?? '') || names.lastName !== (me?.lastName ?? '')) {
    await keepInRecord({ ...names, locale: i18n.language })
  }
  const username = tag.trim().toLowerCase()
  const owner = user ?? (await refreshDynamicUser())
  if (username !== me?.username) {
    const finishes = await withinSession(async () => {
      // The tag pays to the person's wallet, so there has to be one.
      await ensureEmbeddedWallet(null, owner?.userId)
      return !mayChoosePasscode() && (await isNew())
    })
    // Before the claim, whose answer may be lost.
    if (finishes) noteFinishedProfile()
    await keepTag(username)
  }
  return owner
}

/** Whoever has a tag may have money. They may have chosen it on another phone since. */
async function isNew(): Promise<boolean> {
  const me = await fetchOnboardingMe()
  return me !== null && !me.username
}

async function keepTag(username: string): Promise<void> {
  const write = lateWrite()
  const claimed = await claimUsername(username)
  if (!queryClient.getQueryData(USER_ME_QUERY_KEY)) return queryClient.invalidateQueries({ queryKey: USER_ME_QUERY_KEY })
  write<UserMe>(USER_ME_QUERY_KEY, (me) => me && { ...me, username: claimed.username, solanaAddress: claimed.solanaAddress })
}

export async function savePasscodeStep(passcode: string, user?: User): Promise<AuthenticatedUser> {
  const owner = user ?? (await refreshDynamicUser())
  if (!owner?.userId) throw new CodedError('missing_authenticated_user')
  await savePasscodeLocally(passcode, owner.userId)
  return owner
}
