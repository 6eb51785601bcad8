/*
 * Keeps each person's profile and answers the calls that read, change or delete it. Seeding builds
 * the profile from the person's name, with exceptions for a few of them. A PATCH goes through the
 * table of writable fields, while the facet writes straight into the profile without those checks.
 * Reading and writing both answer through userMe, which joins the profile with what the other
 * areas add.
 */
import { Refusal, type Area, type Json } from '../area'
import { setting } from '../offers'
import type { Person, World } from '../world'

/** What the backend keeps of a person's profile. The rest of GET /users/me belongs to others. */
export type Profile = {
  firstName?: string
  lastName?: string
  /** Without "@". */
  username?: string
  avatarUrl?: string
  country?: string
  nationality?: string
  taxResidenceCountry?: string
  /** "1990-03-05" */
  dateOfBirth?: string
  address?: string
  apartment?: string
  city?: string
  zipCode?: string
  isSearchable?: boolean
  locale?: string
  featureFlags?: Record<string, boolean>
  /**
   * Not among the writable fields, so PATCH /users/me refuses it; applying a code in the referral
   * area sets it.
   */
  referralCodeApplied: boolean
}

declare module '../world' {
  interface Person {
    me: Profile
  }
}

/** The whole record, as every write to the profile answers it too. */
export function userMe(person: Person, world: World) {
  // The locale can be written but is held back from the answer.
  const { locale: _, ...profile } = person.me
  const others = world.areas.map((area) => area.me?.(person, world))
  // On equal keys the later area wins, and each of them wins over the profile. Areas that add
  // nothing give undefined, which Object.assign skips.
  return Object.assign({ ...profile, email: person.email, solanaAddress: person.wallet?.address }, ...others)
}

const isCountry = (value: Json) => /^[a-z]{2}$/i.test(value)
/**
 * The way there and back catches days that do not exist: for "1990-13-01" parsing fails, the 0
 * stands in and gives 1970-01-01, which does not match. Without that 0, toISOString would throw.
 */
const isDay = (value: Json) => /^\d{4}-\d\d-\d\d$/.test(value) && new Date(Date.parse(value) || 0).toISOString().startsWith(value)
/**
 * Empty text passes, so a field can be cleared with "" but not with null.
 */
const isText = (value: Json) => typeof value === 'string' && value.length <= 200

const WRITABLE: Record<string, (value: Json) => boolean> = {
  firstName: isText,
  lastName: isText,
  locale: (value) => ['en', 'el'].includes(value),
  country: isCountry,
  nationality: isCountry,
  taxResidenceCountry: isCountry,
  dateOfBirth: isDay,
  address: isText,
  city: isText,
  zipCode: isText,
  apartment: isText,
  isSearchable: (value) => typeof value === 'boolean',
  featureFlags: (value) => typeof value === 'object' && value !== null,
}

const NAMES: Record<string, [first: string, last?: string]> = {
  ada: ['Ada', 'Berg'],
  nikos: ['Nikos', 'Pappas'],
  mila: ['Mila'],
  theo: ['Theo', 'Vance'],
  iris: ['Iris', 'Moreau'],
  pia: ['Pia', 'Holm'],
  hana: ['Hana', 'Weber'],
  bob: ['Bob', 'Finch'],
  otto: ['Otto', 'Lind'],
  noa: ['Noa', 'Levi'],
}

const capital = (text: string) => text.charAt(0).toUpperCase() + text.slice(1)

function seededProfile(name: string, world: World): Profile {
  const [first = '', ...rest] = name.split(/[-_]/)
  // "partner-new" becomes Partner New; a single word without an entry, like "operator", becomes
  // Operator Reed. An entry with one name leaves the last name undefined.
  const [firstName, lastName] = NAMES[name] ?? [capital(first), rest.length ? capital(rest.join(' ')) : 'Reed']
  // A tag has at most 15 letters, digits and "_".
  const username = name.replaceAll('-', '_').slice(0, 15)
  // Named people start with a code applied, so applying another gets already_bound. Those without
  // a name start with false.
  const usual: Profile = { firstName, lastName, username, country: 'US', nationality: 'US', referralCodeApplied: true }
  const special: Record<string, Partial<Profile>> = {
    ada: {
      avatarUrl: `${world.addresses.api}/media/ada.png`,
      taxResidenceCountry: 'US',
      dateOfBirth: '1990-03-05',
      isSearchable: true,
      featureFlags: { isCardTopUpShow: true },
    },
    nikos: { nationality: 'gr', country: 'GR', taxResidenceCountry: 'GR', dateOfBirth: '1988-11-20' },
    mila: { username: undefined },
    gus: { firstName: undefined, lastName: undefined, country: undefined, nationality: undefined },
    hana: { isSearchable: false, nationality: undefined, country: 'DE' },
    bob: { username: 'bob_2' },
    otto: { username: undefined },
  }
  // An undefined in the special values is copied too and wipes the usual one: that is how mila
  // loses her username.
  return { ...usual, ...special[name] }
}

export const users: Area = {
  seed(person, name, world) {
    person.me = name ? seededProfile(name, world) : { firstName: undefined, lastName: undefined, username: undefined, avatarUrl: undefined, referralCodeApplied: false }
  },
  calls: {
    'GET /users/me': ({ person, world }) => userMe(person, world),
    'PATCH /users/me': ({ person, world, body }) => {
      const fields = Object.entries<Json>(body ?? {})
      // Everything is checked before anything is written, so one bad field leaves the profile
      // untouched. hasOwn keeps inherited names such as "toString" from passing as rules.
      const wrong = fields.find(([name, value]) => !(Object.hasOwn(WRITABLE, name) && WRITABLE[name]!(value)))
      if (wrong) throw new Refusal(422, `Something is wrong with ${wrong[0]}.`)
      for (const [name, value] of fields) {
        // Flags are merged, so sending one keeps the others; the remaining fields are replaced.
        const merged = name === 'featureFlags' ? { ...person.me.featureFlags, ...value } : value
        Object.assign(person.me, { [name]: merged })
      }
      return userMe(person, world)
    },
    'DELETE /users/me': ({ person, world }) => {
      world.remove(person)
      return {}
    },
  },
  personal: ({ name, me }) => [
    setting('Access code', `PATCH /people/${name}`, { me }, { applied: { me: { referralCodeApplied: true } }, 'still to come': { me: { referralCodeApplied: false } } }),
  ],
  // "new" goes before "no tag": a missing username is mentioned once a code has been applied.
  brief: ({ me }) => [!me.referralCodeApplied ? 'new' : !me.username && 'no tag'],
  facets: {
    me: { read: userMe, write: (person, value) => void Object.assign(person.me, value) },
  },
}
