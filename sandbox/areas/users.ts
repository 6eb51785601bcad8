import type { Area } from '../area'

type Country = string

/** What the backend keeps of a person's profile; the rest of the answer belongs to others. */
export type Profile = {
  firstName?: string
  lastName?: string
  username?: string
  avatarUrl?: string | null
  country?: Country
  nationality?: Country
  taxResidenceCountry?: Country
  dateOfBirth?: string
  address?: string
  apartment?: string
  city?: string
  zipCode?: string
  isSearchable?: boolean
  locale?: string
  featureFlags?: Record<string, boolean>
  referralCodeApplied: boolean
}

declare module '../world' {
  interface Person {
    me: Profile
  }
}

export const users: Area = {
  seed(person) {
    person.me = { referralCodeApplied: false }
  },
  calls: {
    'GET /users/me': ({ person }) => ({ ...person.me, email: person.email }),
  },
}
