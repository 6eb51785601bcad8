import { Answer, NEVER, Refusal, type Area, type Json, type OpenCall } from '../area'
import { idNamed } from '../keys'
import { issueToken, sessionIfAny, sessionOf } from '../sessions'
import type { Person, World } from '../world'
import { mailCode, type Mail } from './mailbox'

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

/** A code on its way, for a sign-in or for a change. */
export type Pending = { id: string; channel: Mail['channel']; to: string; code: string; at: number; wrong: number; phone?: { dialCode: string; iso2: string; phone: string } }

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
  interface Common {
    codes: Pending[]
  }
}

const CODE_LIFE_MS = 600_000
const WRONG_TRIES = 5

export const refused = (status: number, code: string, message: string) => new Refusal(status, message, { code })

export const authUser = ({ id, email, account, metadata, credentials }: Person) => ({
  userId: id,
  email,
  ...account,
  metadata,
  verifiedCredentials: credentials,
})

export function session(world: World, person: Person, sid?: string, more: object = {}) {
  const { userAfterMs } = world.common.service
  return { token: issueToken(world, person, sid), user: authUser(person), ...(userAfterMs && { userAfterMs }), ...more }
}

/** The caller of a call that needs one. */
export const signedIn = ({ world, headers }: OpenCall) => sessionOf(world, headers.authorization)

const EMAIL = /^[^@\s]+@[^@\s]+\.[^@\s]+$/

export function readEmail(value: Json): string {
  if (!value) throw refused(400, 'email_cannot_be_null', 'An e-mail address is needed.')
  if (typeof value !== 'string' || !EMAIL.test(value)) throw refused(400, 'invalid_email', 'That e-mail address is not valid.')
  return value.toLowerCase()
}

/** Takes a try for a code; a right one is used up by its owner. */
export function checkCode(world: World, pending: Pending | undefined, code: Json): Pending {
  const kind = pending?.channel === 'sms' ? 'sms' : 'email'
  if (!pending || world.now() > pending.at + CODE_LIFE_MS) throw refused(400, `invalid_${kind}_verification`, 'This code has expired.')
  if (pending.wrong >= WRONG_TRIES) throw refused(429, `too_many_${kind}_verification_attempts`, 'Too many tries.')
  if (String(code) !== pending.code) {
    pending.wrong++
    throw refused(422, `wrong_${kind}_verification_token`, 'That code is not right.')
  }
  return pending
}

function startCode(world: World, channel: Mail['channel'], to: string, phone?: Pending['phone']) {
  const code = mailCode(world, { to, channel, purpose: 'sign-in' })
  const id = world.nextId('code')
  world.common.codes.push({ id, channel, to, code, at: world.now(), wrong: 0, phone })
  return { pendingId: id }
}

function finishCode({ world, body }: OpenCall): Pending {
  const { codes } = world.common
  const pending = checkCode(world, codes.find(({ id }) => id === body?.pendingId), body?.code)
  codes.splice(codes.indexOf(pending), 1)
  return pending
}

/** Without an id it is the code of the caller's own change. */
function resendCode({ world, body, person }: OpenCall) {
  const pending = body?.pendingId ? world.common.codes.find(({ id }) => id === body.pendingId) : person?.change
  if (!pending) throw refused(400, 'invalid_verification', 'There is no code to send again.')
  const { to, channel, code } = pending
  world.common.mailbox.unshift({ to, channel, purpose: body?.pendingId ? 'sign-in' : 'update', code, at: world.time() })
  return {}
}

const credential = ({ name }: Person, email: string, format: 'email' | 'oauth'): Credential => {
  return { id: idNamed(`${name}/${format}`), format, email, ...(format === 'oauth' && { oauthEmails: [email] }) }
}

const byEmail = (world: World, email: string) => world.people.find((person) => person.email === email)

/** Whoever has the address, or somebody new who has it from now on. */
export function personWith(world: World, email: string, format: 'email' | 'oauth' = 'email'): Person {
  const known = byEmail(world, email)
  if (known) return known
  const person = world.newcomer(email.split('@')[0]!)
  person.email = email
  person.credentials = [credential(person, email, format)]
  return person
}

function personWithPhone(world: World, { dialCode, iso2, phone }: NonNullable<Pending['phone']>): Person {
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
  const person = world.find(googlePerson) ?? personWith(world, readEmail(googlePerson), 'oauth')
  if (person.email && !person.credentials.some(({ format }) => format === 'oauth')) person.credentials.push(credential(person, person.email, 'oauth'))
  return session(world, person)
}

function openPasskey({ world }: OpenCall) {
  const { passkey, passkeyPerson } = world.common.prompts
  const person = world.find(passkeyPerson)
  if (passkey === 'never') return NEVER
  if (passkey === 'cancel') throw new Refusal(400, 'The prompt was cancelled.')
  if (passkey === 'none' || !person?.passkeys.length) throw refused(404, 'passkey_not_found', 'There is no passkey on this device.')
  return session(world, person, undefined, passkey === 'token-only' ? { ends: false } : {})
}

export const signIn: Area = {
  begin(common) {
    common.codes = []
  },
  seed(person, name) {
    const email = `${name}@ulvera.example`
    Object.assign(person, { account: {}, metadata: undefined, credentials: [], passkeys: [] })
    if (!name) return
    person.email = email
    person.credentials = [credential(person, email, name === 'gus' ? 'oauth' : 'email')]
    if (name === 'gus') person.account = { firstName: 'Gus', lastName: 'Okafor' }
    if (name === 'iris') {
      person.email = undefined
      person.credentials = []
      addPasskey(person, { id: 'passkey-iris', alias: 'Iris’s phone', storage: { name: 'Phone' }, createdAt: '2025-03-02T10:00:00.000Z' })
    }
    if (name === 'pia') {
      addPasskey(person, { id: 'passkey-pia-1', alias: 'Work laptop', storage: { name: 'Laptop' }, createdAt: '2025-01-15T08:30:00.000Z' })
      addPasskey(person, { id: 'passkey-pia-2' })
    }
  },
  auth: {
    'POST /email/send': ({ world, body }) => startCode(world, 'email', readEmail(body?.email)),
    'POST /email/verify': (call) => session(call.world, personWith(call.world, finishCode(call).to)),
    'POST /email/resend': resendCode,
    'POST /sms/send': ({ world, body }) => {
      const { dialCode, iso2, phone } = body ?? {}
      if (!phone) throw refused(400, 'missing_phone_number_or_email', 'A phone number is needed.')
      if (!/^\d{4,14}$/.test(phone) || !/^\d{1,4}$/.test(dialCode)) throw refused(400, 'invalid_phone', 'That phone number is not valid.')
      return startCode(world, 'sms', `+${dialCode}${phone}`, { dialCode, iso2, phone })
    },
    'POST /sms/verify': (call) => session(call.world, personWithPhone(call.world, finishCode(call).phone!)),
    'POST /sms/resend': resendCode,
    'POST /social': openSocial,
    'POST /passkeys/sign-in': openPasskey,
    'POST /logout': ({ world, headers }) => {
      const sid = sessionIfAny(world, headers.authorization, { mayBeExpired: true })?.sid
      const { fail, delayMs } = world.common.service.logout
      if (fail) throw new Refusal(500, 'The service could not sign out.')
      if (sid) world.common.tokens.ended.push(sid)
      return delayMs === null ? NEVER : new Answer(200, {}, {}, delayMs)
    },
  },
  controls: {
    'POST /people/:person/session': ({ world, params }) => {
      const wanted = params.person!
      const person = EMAIL.test(wanted) ? personWith(world, wanted.toLowerCase()) : world.person(wanted)
      return { token: issueToken(world, person), user: authUser(person) }
    },
  },
  facets: {
    // Always the whole map, as for the service's own clients.
    metadata: { read: ({ metadata }) => metadata, write: (person, metadata) => void Object.assign(person, { metadata }) },
  },
  brief: ({ credentials }) => [!credentials.some(({ format }) => format === 'email') && credentials.map(({ format }) => ({ oauth: 'Google', phoneNumber: 'phone' })[format as string] ?? format)[0]],
}

export function addPasskey(person: Person, passkey: Passkey): void {
  person.passkeys.push(passkey)
  person.credentials.push({ id: passkey.id, format: 'passkey' })
}
