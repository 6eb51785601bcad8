/*
 * Turns found users into recipients and drops those who are friends already.
 */
import type { ContactsOverview, UserSearchResult } from '@/api'
import { userSearchResultToRecipient } from '../from-contacts'
import type { FriendRecipient } from '../recipient'

/**
 * With contacts undefined nobody counts as a friend, and `notYetFriends` then drops only results
 * without a recipient or a user id.
 */
export const isFriend = (userId: string | undefined, contacts: ContactsOverview | undefined): boolean =>
  contacts?.friends.some((friend) => friend.userId === userId) ?? false

/** Whom of those found the person can add. */
export const notYetFriends = (found: UserSearchResult[] = [], contacts?: ContactsOverview): FriendRecipient[] =>
  found.flatMap((user) => userSearchResultToRecipient(user) ?? []).filter(({ userId }) => userId && !isFriend(userId, contacts))
