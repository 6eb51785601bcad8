/*
 * Sends one-time codes by e-mail or SMS and checks what people type in. `startCode` keeps each
 * code in the list shared by the whole world and gives out its id; `finishCode` finds it by that
 * id and takes it out once it was right. `checkCode` also serves a code kept elsewhere, so it does
 * not remove anything itself.
 */
import { type Area, type Json, type OpenCall } from '../area'
import type { World } from '../world'
import { deliver, mailCode, type Mail } from './mailbox'
import { refused } from './service'

/** A code on its way, for a sign-in or for a change. */
export type Pending = {
  id: string
  channel: Mail['channel']
  to: string
  code: string
  at: number
  /**
   * Wrong tries so far; sending the code again does not reset them.
   */
  wrong: number
  phone?: { dialCode: string; iso2: string; phone: string }
}

declare module '../world' {
  interface Common {
    codes: Pending[]
  }
}

const CODE_LIFE_MS = 600_000
const WRONG_TRIES = 5

const EMAIL = /^[^@\s]+@[^@\s]+\.[^@\s]+$/

export function readEmail(value: Json): string {
  if (!value) throw refused(400, 'email_cannot_be_null', 'An e-mail address is needed.')
  if (typeof value !== 'string' || !EMAIL.test(value)) throw refused(400, 'invalid_email', 'That e-mail address is not valid.')
  // Small letters throughout, so one address in two spellings compares as equal.
  return value.toLowerCase()
}

/** Takes a try for a code; a right one is used up by its owner. */
export function checkCode(world: World, pending: Pending | undefined, code: Json): Pending {
  const kind = pending?.channel === 'sms' ? 'sms' : 'email'
  // An unknown code and an expired one get the same answer; without a pending code the error is
  // worded for e-mail.
  if (!pending || world.now() > pending.at + CODE_LIFE_MS) throw refused(400, `invalid_${kind}_verification`, 'This code has expired.')
  // Stands before the comparison: after five wrong tries even the right code is refused.
  if (pending.wrong >= WRONG_TRIES) throw refused(429, `too_many_${kind}_verification_attempts`, 'Too many tries.')
  // Codes are compared as text, so one sent as a number can match. A missing code counts as a
  // wrong try.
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

export function finishCode({ world, body }: OpenCall): Pending {
  const { codes } = world.common
  const pending = checkCode(
    world,
    codes.find(({ id }) => id === body?.pendingId),
    body?.code,
  )
  // Reached only with the right code; after a wrong one the entry stays for the next try.
  codes.splice(codes.indexOf(pending), 1)
  return pending
}

/** Without an id it is the code of the caller's own change. */
function resendCode({ world, body, person }: OpenCall) {
  const pending = body?.pendingId ? world.common.codes.find(({ id }) => id === body.pendingId) : person?.change
  if (!pending) throw refused(400, 'invalid_verification', 'There is no code to send again.')
  const { to, channel, code } = pending
  // The same code goes out again and its start time stays, so sending it again does not make it
  // last longer.
  deliver(world, { to, channel, purpose: body?.pendingId ? 'sign-in' : 'update', code })
  return {}
}

/** One-time codes by e-mail and SMS. */
export const codes: Area = {
  begin(common) {
    common.codes = []
  },
  auth: {
    'POST /email/send': ({ world, body }) => startCode(world, 'email', readEmail(body?.email)),
    'POST /email/resend': resendCode,
    'POST /sms/send': ({ world, body }) => {
      const { dialCode, iso2, phone } = body ?? {}
      if (!phone) throw refused(400, 'missing_phone_number_or_email', 'A phone number is needed.')
      if (!/^\d{4,14}$/.test(phone) || !/^\d{1,4}$/.test(dialCode)) throw refused(400, 'invalid_phone', 'That phone number is not valid.')
      return startCode(world, 'sms', `+${dialCode}${phone}`, { dialCode, iso2, phone })
    },
    'POST /sms/resend': resendCode,
  },
}
