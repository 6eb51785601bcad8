import { useMemo } from 'react'
import { useLastKycStatus, useMe, type KycProfile, type RainKycStatus, type UserMe } from '@/api'
import { PHONE_DISABLED } from '@/platform/feature-flags'
import { useDynamic, type AuthenticatedUser } from '@/wallet'
import { verifiedPhoneOf } from './verified-phone'

/** How the signed-in person is shown. */
export type AccountUserData = {
  /** Never empty. */
  initials: string
  avatarUrl: string | null
  preferredName: string | null
  /** Without "@". */
  ulveraTag: string | null
  /** "+30 691 234 5678" */
  phone: string | null
  email: string | null
  /** The card issuer's check. */
  kyc: { status: RainKycStatus['status']; profile: KycProfile | null }
  /** Null until the issuer has told. */
  kycApplication: RainKycStatus | null
  hasUser: boolean
  /** The backend has told what it knows: only then is a missing value known to be missing. */
  isComplete: boolean
}

type Mapped = Omit<AccountUserData, 'kycApplication' | 'hasUser' | 'isComplete'>

const NOBODY: AccountUserData = {
  initials: '?',
  avatarUrl: null,
  preferredName: null,
  ulveraTag: null,
  phone: null,
  email: null,
  kyc: { status: 'not_started', profile: null },
  kycApplication: null,
  hasUser: false,
  isComplete: false,
}

const filled = (text?: string | null): string | null => text?.trim() || null

/** The backend's record says more, but comes later and may have gaps. Each gap is filled for itself. */
export function mapUserProfileToAccountDisplay(user: AuthenticatedUser, me?: UserMe | null): Mapped {
  const names = [filled(me?.firstName) ?? filled(user.firstName), filled(me?.lastName) ?? filled(user.lastName)].filter((name) => name !== null)
  const alias = filled(user.alias)
  const ownEmail = emailOf(user)
  return {
    initials: initialsOf(names.length ? names : (alias ?? ownEmail ?? '?').split(/\s+/)),
    avatarUrl: filled(me?.avatarUrl),
    preferredName: names.join(' ') || alias,
    ulveraTag: filled(me?.username),
    phone: PHONE_DISABLED ? null : verifiedPhoneOf(user),
    email: filled(me?.email) ?? ownEmail,
    kyc: { status: 'not_started', profile: me?.kycProfile ?? null },
  }
}

/** Of first and last name, or else of the first and the last word of what the person is called. */
const initialsOf = ([first = '', ...others]: string[]): string =>
  [first, others.at(-1) ?? '']
    .map((word) => [...word][0] ?? '')
    .join('')
    .toUpperCase()

/** The address that the service knows. */
export function emailOf({ email, verifiedCredentials = [] }: AuthenticatedUser): string | null {
  const own = verifiedCredentials.find((credential) => credential.format === 'email' && credential.email)
  const social = verifiedCredentials.find(({ format }) => format === 'oauth')
  return filled(own?.email) ?? filled(social?.email) ?? filled(social?.oauthEmails?.[0]) ?? filled(email)
}

export function useAccountUserData(): AccountUserData {
  const { token, authenticatedUser } = useDynamic().auth
  const { data: me } = useMe(Boolean(token))
  const { data: application } = useLastKycStatus(Boolean(token))
  return useMemo(() => {
    if (!authenticatedUser) return NOBODY
    const shown = mapUserProfileToAccountDisplay(authenticatedUser, me)
    return {
      ...shown,
      kyc: application ? { ...shown.kyc, status: application.status } : shown.kyc,
      kycApplication: application ?? null,
      hasUser: true,
      isComplete: me !== undefined,
    }
  }, [authenticatedUser, me, application])
}
