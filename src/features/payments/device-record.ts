import { steadyNow } from '@/platform/steady-clock'
import type { Entry } from './ledger'
import type { Payment } from './payment'
import type { Trace } from './whereabouts'

/** What the device keeps of a payment: enough to ask what became of it, and nothing that could be sent. */
export type KeptPayment = {
  userId?: string
  payment: Omit<Payment, 'account'>
  sentAt: number
  traces: Trace[]
  /** When its last submission went out, by the phone's clock. */
  lastSentAt: number
}

export const recordOf = ({ userId, payment: { account: _, ...payment }, sentAt, steps }: Entry): KeptPayment => ({
  userId,
  payment,
  sentAt,
  traces: steps.map(({ trace }) => trace),
  lastSentAt: steps.at(-1)?.sentAt ?? sentAt,
})

/** Another version of the app may have written it. What cannot be compared or asked for would hold up every payment of its kind. */
function isReadable(kept: Partial<KeptPayment> | null): kept is KeptPayment {
  const { sentAt, payment, traces } = kept ?? {}
  return typeof sentAt === 'number' && Array.isArray(payment?.payee) && Boolean(payment.shown) && Array.isArray(traces) && traces.length > 0 && traces.every(Boolean)
}

/** `kept` comes from outside. */
export const revived = (kept: unknown): Entry[] => (Array.isArray(kept) ? kept.filter(isReadable).map(entryOf) : [])

const entryOf = ({ userId, payment, sentAt, traces, lastSentAt }: KeptPayment): Entry => ({
  userId,
  payment,
  sentAt,
  owner: {},
  restsSince: sentAt,
  // Only the last one was open.
  steps: traces.map((trace, at) => ({ trace, signedAt: steadyNow(), ...(at < traces.length - 1 ? { outcome: 'completed' } : { sentAt: lastSentAt }) })),
})
