import type { AuthenticatedUser } from '@/wallet'

type Credential = NonNullable<AuthenticatedUser['verifiedCredentials']>[number]

const hasCredential = (user: AuthenticatedUser | null | undefined, fits: (credential: Credential) => boolean) => user?.verifiedCredentials?.some(fits) ?? false

/** An account of a provider brings its addresses along. */
export const hasVerifiedEmail = (user: AuthenticatedUser | null | undefined): boolean =>
  hasCredential(user, ({ format, email, oauthEmails }) => {
    if (format === 'oauth') return Boolean(email || oauthEmails?.length)
    return format === 'email' && Boolean(email)
  })

export const hasVerifiedPhone = (user: AuthenticatedUser | null | undefined): boolean =>
  hasCredential(user, ({ format, phoneNumber }) => format === 'phoneNumber' && Boolean(phoneNumber))
