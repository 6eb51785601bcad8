/*
 * Lets people into the sandbox by email code, phone code, Google or passkey, and signs them out.
 * The calls under auth settle who the person is, known or newly made, and pass them to session,
 * which pairs a token with the user record. How the Google and passkey prompts end is read from
 * the common prompts, not from the request. Seeding gives people the credentials that these
 * lookups search.
 */
import { Answer, NEVER, Refusal, type Area, type OpenCall } from '../area'
import { idNamed } from '../keys'
import { issueToken, sessionIfAny, sessionOf } from '../sessions'
import type { Person, World } from '../world'
import { finishCode, readEmail, type Pending } from './codes'
import { refused } from './service'

/**
 * The format decides which fields are filled: an address for email, the address and oauthEmails
 * for oauth, number and dial code for a phone. A passkey has just its id, the same as in the
 * person's passkeys.
 */
export type Credential = {
  id: string
  format: 'email' | 'oauth' | 'phoneNumber' | 'passkey'
  email?: string
  oauthEmails?: string[]
  /** National. */
  phoneNumber?: string
  phoneCountryCode?: string
}

export type Passkey = { id: string; alias?: string; storage?: { name: string }; createdAt?: string }

export type Change = { email: string } | { phoneNumber: string; country: string }

declare module '../world' {
  interface Person {
    /** What the authentication service knows besides the credentials. */
    account: { firstName?: string; lastName?: string; alias?: string; phoneNumber?: string; country?: string }
    metadata?: Record<string, unknown>
    credentials: Credential[]
    passkeys: Passkey[]
    /** A new address or number that still waits for its code. */
    change?: Pending & { wish: Change }
  }
}

const authUser = ({ id, email, account, metadata, credentials }: Person) => ({
  userId: id,
  email,
  ...account,
  metadata,
  verifiedCredentials: credentials,
})

/**
 * `more` is spread last, so it can add to the answer or override it; the token-only passkey uses
 * that to send ends: false.
 */
export function session(world: World, person: Person, sid?: string, more: object = {}) {
  const { userAfterMs } = world.common.service
  return { token: issueToken(world, person, sid), user: authUser(person), ...(userAfterMs && { userAfterMs }), ...more }
}

/** The caller of a call that needs one. */
export const signedIn = ({ world, headers }: OpenCall) => sessionOf(world, headers.authorization)

/**
 * The id is made from name and format, not from the address, so a person has room for one
 * credential of each of these formats.
 */
const credential = ({ name }: Person, email: string, format: 'email' | 'oauth'): Credential => {
  return { id: idNamed(`${name}/${format}`), format, email, ...(format === 'oauth' && { oauthEmails: [email] }) }
}

const byEmail = (world: World, email: string) => world.people.find((person) => person.email === email)

/** Whoever has the address, or somebody new who has it from now on. */
function personWith(world: World, email: string, format: 'email' | 'oauth' = 'email'): Person {
  // Somebody known comes back unchanged and the format is ignored, which is why openSocial adds
  // the Google credential itself.
  const known = byEmail(world, email)
  if (known) return known
  const person = world.newcomer(email.split('@')[0]!)
  // Storing the address lets byEmail find the same person at the next sign-in instead of making a
  // second one.
  person.email = email
  person.credentials = [credential(person, email, format)]
  return person
}

function personWithPhone(world: World, { dialCode, iso2, phone }: NonNullable<Pending['phone']>): Person {
  // Number and dial code must match in one credential, because the same national number can exist
  // in two countries.
  const known = world.people.find(({ credentials }) => credentials.some((one) => one.phoneNumber === phone && one.phoneCountryCode === dialCode))
  if (known) return known
  const person = world.newcomer(`phone-${dialCode}${phone}`)
  Object.assign(person.account, { phoneNumber: phone, country: iso2.toUpperCase() })
  person.credentials = [{ id: idNamed(`${person.name}/phone`), format: 'phoneNumber', phoneNumber: phone, phoneCountryCode: dialCode }]
  return person
}

function openSocial({ world }: OpenCall) {
  const { google, googlePerson } = world.common.prompts
  if (google === 'cancel') throw new Refusal(400, 'cancelled')
  if (google === 'reject') throw refused(400, 'connect_error', 'The provider refused.')
  if (google === 'return-address') throw new Refusal(400, 'The return address is not a whitelisted deeplink.')
  // The setting is tried as a name first and then read as an address: "gus" finds the seeded
  // person, an unused address makes a newcomer with a Google credential.
  const person = world.find(googlePerson) ?? personWith(world, readEmail(googlePerson), 'oauth')
  // Somebody who joined by email code gets a Google credential beside the first one. The check
  // keeps repeated sign-ins from adding more, and a person without an address gets none.
  if (person.email && !person.credentials.some(({ format }) => format === 'oauth')) person.credentials.push(credential(person, person.email, 'oauth'))
  return session(world, person)
}

function openPasskey({ world }: OpenCall) {
  const { passkey, passkeyPerson } = world.common.prompts
  const person = world.find(passkeyPerson)
  if (passkey === 'never') return NEVER
  if (passkey === 'cancel') throw new Refusal(400, 'The prompt was cancelled.')
  // An unknown person or one without passkeys gets the same 404 as the setting "none".
  if (passkey === 'none' || !person?.passkeys.length) throw refused(404, 'passkey_not_found', 'There is no passkey on this device.')
  return session(world, person, undefined, passkey === 'token-only' ? { ends: false } : {})
}

export const signIn: Area = {
  seed(person, name) {
    const email = `${name}@ulvera.example`
    // Comes before the return so that a person without a name has the empty lists too; addPasskey
    // pushes to them and authUser reads them.
    Object.assign(person, { account: {}, metadata: undefined, credentials: [], passkeys: [] })
    if (!name) return
    person.email = email
    person.credentials = [credential(person, email, name === 'gus' ? 'oauth' : 'email')]
    if (name === 'gus') person.account = { firstName: 'Gus', lastName: 'Okafor' }
    if (name === 'iris') {
      // Leaves iris with a passkey as her one way in. The reset must precede addPasskey, which
      // appends to the list that is emptied here.
      person.email = undefined
      person.credentials = []
      addPasskey(person, { id: 'passkey-iris', alias: 'Iris’s phone', storage: { name: 'Phone' }, createdAt: '2025-03-02T10:00:00.000Z' })
    }
    if (name === 'pia') {
      addPasskey(person, { id: 'passkey-pia-1', alias: 'Work laptop', storage: { name: 'Laptop' }, createdAt: '2025-01-15T08:30:00.000Z' })
      // Has an id alone, so that a passkey without alias, storage and date occurs as well. With
      // her address, pia has three credentials.
      addPasskey(person, { id: 'passkey-pia-2' })
    }
  },
  auth: {
    'POST /email/verify': (call) => session(call.world, personWith(call.world, finishCode(call).to)),
    'POST /sms/verify': (call) => session(call.world, personWithPhone(call.world, finishCode(call).phone!)),
    'POST /social': openSocial,
    'POST /passkeys/sign-in': openPasskey,
    'POST /logout': ({ world, headers }) => {
      // An expired token can still end its session. Without any session the call succeeds and ends
      // nothing.
      const sid = sessionIfAny(world, headers.authorization, { mayBeExpired: true })?.sid
      const { fail, delayMs } = world.common.service.logout
      // Thrown before the session is ended, so after a failed sign-out the person is still signed
      // in.
      if (fail) throw new Refusal(500, 'The service could not sign out.')
      if (sid) world.common.tokens.ended.push(sid)
      return delayMs === null ? NEVER : new Answer(200, {}, {}, delayMs)
    },
  },
  controls: {
    'POST /people/:person/session': ({ world, params }) => {
      const wanted = params.person!
      // An address may create the person; a name is looked up. The answer leaves out userAfterMs,
      // as it does not go through session.
      const person = wanted.includes('@') ? personWith(world, readEmail(wanted)) : world.person(wanted)
      return { token: issueToken(world, person), user: authUser(person) }
    },
  },
  facets: {
    // Always the whole map, as for the service's own clients.
    metadata: { read: ({ metadata }) => metadata, write: (person, metadata) => void Object.assign(person, { metadata }) },
  },
  // Says how somebody signs in if it is not by email: "Google" for gus, "passkey" for iris,
  // nothing for people with an email credential. The first credential decides.
  brief: ({ credentials }) => [
    !credentials.some(({ format }) => format === 'email') && credentials.map(({ format }) => ({ oauth: 'Google', phoneNumber: 'phone' })[format as string] ?? format)[0],
  ],
}

/**
 * Both lists must stay in step: openPasskey looks at passkeys, while the user record shows
 * credentials. Adding to one alone gives a passkey that works unseen or is seen and does not work.
 */
export function addPasskey(person: Person, passkey: Passkey): void {
  person.passkeys.push(passkey)
  person.credentials.push({ id: passkey.id, format: 'passkey' })
}
