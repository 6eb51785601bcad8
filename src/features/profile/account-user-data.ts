import { useMemo } from 'react'
import { useMe, type UserMe } from '@/api'
import { useDynamic, type AuthenticatedUser } from '@/wallet'

/** How the signed-in person is shown. */
export type AccountUserData = {
  /** Never empty. */
  initials: string
  avatarUrl: string | null
  /** Without "@". */
  ulveraTag: string | null
}

const NOBODY: AccountUserData = { initials: '?', avatarUrl: null, ulveraTag: null }

const filled = (text?: string | null): string | null => text?.trim() || null

/** The backend's record says more, but comes later and may have gaps. */
export const accountUserDataOf = (user: AuthenticatedUser, me?: UserMe): AccountUserData => ({
  initials: initialsOf(user, me),
  avatarUrl: filled(me?.avatarUrl),
  ulveraTag: filled(me?.username),
})

/** Of first and last name, or else of the first and the last word of what the person is called. */
function initialsOf(user: AuthenticatedUser, me?: UserMe): string {
  const names = [filled(me?.firstName) ?? filled(user.firstName), filled(me?.lastName) ?? filled(user.lastName)].filter((name) => name !== null)
  const [first = '', ...others] = names.length ? names : (filled(user.alias) ?? emailOf(user) ?? '?').split(/\s+/)
  return [first, others.at(-1) ?? ''].map((word) => [...word][0] ?? '').join('').toUpperCase()
}

function emailOf({ email, verifiedCredentials = [] }: AuthenticatedUser): string | null {
  const own = verifiedCredentials.find((credential) => credential.format === 'email' && credential.email)
  const social = verifiedCredentials.find(({ format }) => format === 'oauth')
  return filled(own?.email) ?? filled(social?.email) ?? filled(social?.oauthEmails?.[0]) ?? filled(email)
}

export function useAccountUserData(): AccountUserData {
  const { token, authenticatedUser } = useDynamic().auth
  const { data: me } = useMe(Boolean(token))
  return useMemo(() => (authenticatedUser ? accountUserDataOf(authenticatedUser, me) : NOBODY), [authenticatedUser, me])
}
