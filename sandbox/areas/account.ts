import { getCountryCallingCode, type CountryCode } from 'libphonenumber-js/min'
import { Answer, NEVER, Refusal, type Area, type Json, type OpenCall } from '../area'
import { idNamed } from '../keys'
import { sessionOf } from '../sessions'
import type { Person, World } from '../world'
import { checkCode, readEmail } from './codes'
import { mailCode } from './mailbox'
import { refused } from './service'
import { addPasskey, session, signedIn, type Change, type Credential } from './sign-in'

declare module '../world' {
  interface Person {
    /** The credential of a change that is done. It shows only after so many refreshes. */
    lateCredential?: { credential: Credential; refreshes: number }
  }
}

const callingCode = (country: string): string => {
  try {
    return getCountryCallingCode(country as CountryCode)
  } catch {
    throw refused(400, 'invalid_phone', 'That country is not valid.')
  }
}

function keepCredential(person: Person, credential: Credential): void {
  person.credentials = [...person.credentials.filter(({ format }) => format !== credential.format), credential]
}

function applyChange(world: World, person: Person, wish: Change): void {
  const format = 'email' in wish ? 'email' : 'phoneNumber'
  const id = person.credentials.find((one) => one.format === format)?.id ?? idNamed(`${person.name}/${'email' in wish ? 'email' : 'phone'}`)
  const credential: Credential =
    'email' in wish ? { id, format, email: wish.email } : { id, format, phoneNumber: wish.phoneNumber, phoneCountryCode: callingCode(wish.country) }
  if ('email' in wish) person.email = wish.email
  else Object.assign(person.account, wish)

  const refreshes = world.common.service.credentialAfterRefreshes
  if (refreshes) person.lateCredential = { credential, refreshes }
  else keepCredential(person, credential)
}

function askForChange(world: World, person: Person, body: Json): Change {
  if (body.email !== undefined) {
    const email = readEmail(body.email)
    if (world.people.some((other) => other !== person && other.email === email)) throw refused(409, 'custom_field_not_unique', 'This address belongs to somebody else.')
    return { email }
  }
  if (!/^\d{4,14}$/.test(body.phoneNumber ?? '')) throw refused(400, 'invalid_phone', 'That phone number is not valid.')
  callingCode(body.country)
  return { phoneNumber: body.phoneNumber, country: body.country }
}

function updateUser(call: OpenCall) {
  const { world, body } = call
  const { person } = signedIn(call)
  const done = { isEmailVerificationRequired: false, isSmsVerificationRequired: false }
  if (body?.metadata !== undefined) {
    person.metadata = body.metadata
    return done
  }
  const wish = askForChange(world, person, body ?? {})
  if (!world.common.service.changesNeedCode) {
    applyChange(world, person, wish)
    return done
  }
  const isEmail = 'email' in wish
  const [channel, to] = isEmail ? (['email', wish.email] as const) : (['sms', `+${callingCode(wish.country)}${wish.phoneNumber}`] as const)
  const code = mailCode(world, { to, channel, purpose: 'update' })
  person.change = { id: '', channel, to, code, at: world.now(), wrong: 0, wish }
  return { isEmailVerificationRequired: isEmail, isSmsVerificationRequired: !isEmail }
}

function verifyChange(call: OpenCall) {
  const { world, body } = call
  const { person } = signedIn(call)
  const { wish } = checkCode(world, person.change, body?.code) as NonNullable<Person['change']>
  person.change = undefined
  applyChange(world, person, wish)
  return {}
}

function refreshUser(call: OpenCall) {
  const { world, headers } = call
  // The service keeps a session of its own, which outlives the token.
  const { person, sid } = sessionOf(world, headers.authorization, { mayBeExpired: true })
  const { refresh } = world.common.service
  if (refresh.fail > 0) {
    refresh.fail--
    throw new Refusal(500, 'The service could not refresh the session.')
  }
  if (person.lateCredential && --person.lateCredential.refreshes <= 0) {
    keepCredential(person, person.lateCredential.credential)
    person.lateCredential = undefined
  }
  const answer = session(world, person, sid)
  if (refresh.sameToken) answer.token = headers.authorization!.replace(/^Bearer /i, '')
  return new Answer(200, answer, {}, refresh.delayMs)
}

function registerPasskey(call: OpenCall) {
  const { world } = call
  const { person } = signedIn(call)
  const { passkey } = world.common.prompts
  if (passkey === 'never') return NEVER
  if (passkey === 'cancel') throw new Refusal(400, 'The prompt was cancelled.')
  if (passkey === 'none') throw refused(400, 'wallet_not_support_passkey', 'This device has no passkeys.')
  const added = { id: world.nextId('passkey'), alias: 'This device', storage: { name: 'Browser' }, createdAt: world.time() }
  addPasskey(person, added)
  // This device offers it at the next sign-in.
  world.common.prompts.passkeyPerson = person.name
  if (passkey === 'fails-but-registered') throw new Refusal(500, 'The prompt did not answer.')
  return added
}

export const account: Area = {
  auth: {
    'POST /user/refresh': refreshUser,
    'PATCH /user': updateUser,
    'POST /user/verify': verifyChange,
    'GET /passkeys': (call) => signedIn(call).person.passkeys,
    'POST /passkeys': registerPasskey,
    'DELETE /passkeys/:id': (call) => {
      const { person } = signedIn(call)
      const { id } = call.params
      if (!person.passkeys.some((passkey) => passkey.id === id)) throw refused(404, 'passkey_not_found', 'There is no such passkey.')
      person.passkeys = person.passkeys.filter((passkey) => passkey.id !== id)
      person.credentials = person.credentials.filter((one) => one.id !== id)
      return {}
    },
  },
}
