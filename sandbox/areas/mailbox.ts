/*
 * Collects the mails and text messages that the sandbox sends, so that their codes can be read
 * through the controls. `mailCode` picks a code, hands it to `deliver` and returns it to its
 * caller.
 */
import { randomInt } from 'node:crypto'
import type { Area } from '../area'
import { setting } from '../offers'
import type { World } from '../world'

export type Mail = { to: string; channel: 'email' | 'sms'; purpose: 'sign-in' | 'update'; code: string; at: string }

declare module '../world' {
  interface Common {
    /** Newest first. */
    mailbox: Mail[]
    /** What the next codes are, when they are not left to chance. */
    fixedCode?: string
  }
}

export function deliver(world: World, mail: Omit<Mail, 'at'>): void {
  const dated = { ...mail, at: world.time() }
  // Stored at the front to keep the newest first, and before `onMail` hears of it.
  world.common.mailbox.unshift(dated)
  world.onMail(dated)
}

export function mailCode(world: World, mail: Omit<Mail, 'at' | 'code'>): string {
  // The range is 0 to 999999, so short numbers are padded: 42 becomes `000042`.
  const code = world.common.fixedCode ?? String(randomInt(1_000_000)).padStart(6, '0')
  deliver(world, { ...mail, code })
  return code
}

export const mailbox: Area = {
  begin(common) {
    common.mailbox = []
  },
  controls: {
    'GET /mailbox': ({ world, query }) => world.common.mailbox.filter(({ to }) => !query.to || to.toLowerCase() === query.to.toLowerCase()),
    'PUT /mailbox': ({ world, body }) => {
      // Null or a missing code brings chance back.
      world.common.fixedCode = body?.code ?? undefined
      return {}
    },
  },
  offers: ({ common: { fixedCode } }) => ({
    'Sign-in': [setting('One-time codes', 'PUT /mailbox', { code: fixedCode }, { 'by chance': { code: null }, 'always 123456': { code: '123456' } })],
  }),
}
