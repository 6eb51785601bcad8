/*
 * Looks for a user id among the friends in the contacts; undefined contacts give false.
 */
import type { ContactsOverview } from '@/api'

export const isFriend = (userId: string | undefined, contacts: ContactsOverview | undefined): boolean =>
  contacts?.friends.some((friend) => friend.userId === userId) ?? false
