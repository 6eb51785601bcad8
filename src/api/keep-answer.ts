import { queryClient, readAgain, type LateWrite } from './query-client'
import { USER_ME_QUERY_KEY, type UserMe } from './users'

/** A read that began before a change would bring the old record back. */
export const stopReadingMe = (): Promise<void> => queryClient.cancelQueries({ queryKey: USER_ME_QUERY_KEY })

/** The answer to a change is the person's newest record, also for whoever still waits for a read. */
export function keepAnswer(me: UserMe, write: LateWrite): void {
  write(USER_ME_QUERY_KEY, () => {
    // Only here: once somebody else has signed in, the read is theirs.
    void stopReadingMe()
    return me
  })
}

/** A change whose answer was lost may have been made all the same. */
export const lookAgain = (): void => void readAgain(USER_ME_QUERY_KEY)
