import { updateMe, USER_ME_QUERY_KEY } from '@/api'
import { toIsoBirthDate } from '../birth-date'
import { renewed } from '../renewed'

type Told = { firstName: string; lastName: string; dateOfBirth: string }

/** The account learns on the side what a check was told before. If it does not, nobody has to know. */
export async function tellProfile({ firstName, lastName, dateOfBirth }: Told): Promise<void> {
  const born = toIsoBirthDate(dateOfBirth)
  const told = { ...(firstName.trim() && { firstName }), ...(lastName.trim() && { lastName }), ...(born && { dateOfBirth: born }) }
  if (Object.keys(told).length === 0) return
  try {
    await updateMe(told)
    await renewed(USER_ME_QUERY_KEY)
  } catch {}
}
