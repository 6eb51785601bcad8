import { updateMe, USER_ME_QUERY_KEY, type UserProfileUpdate } from '@/api'
import { toIsoBirthDate } from '../birth-date'
import { renewed } from '../renewed'

/** The account learns on the side what a check was told. If it does not, nobody has to know. */
export async function tellAccount(told: UserProfileUpdate): Promise<void> {
  try {
    await updateMe(told)
    await renewed(USER_ME_QUERY_KEY)
  } catch {}
}

type Person = { firstName: string; lastName: string; dateOfBirth: string }

/** Of steps that not everybody has had. */
export async function tellAccountOfPerson({ firstName, lastName, dateOfBirth }: Person): Promise<void> {
  const born = toIsoBirthDate(dateOfBirth)
  const told = { ...(firstName.trim() && { firstName }), ...(lastName.trim() && { lastName }), ...(born && { dateOfBirth: born }) }
  if (Object.keys(told).length > 0) await tellAccount(told)
}
