import { steadyNow } from '@/platform/steady-clock'
import type { Entry, State } from './ledger'
import type { Payment } from './payment'
import type { Trace } from './whereabouts'

/** What the device keeps of a payment: enough to ask what became of it, and nothing that could be sent. */
export type KeptPayment = {
  userId?: string
  payment: Omit<Payment, 'account'>
  state: State
  told?: State
  isAwaited?: boolean
  sentAt: number
  traces: Trace[]
  /** Another part follows the last one. */
  hasNext?: boolean
  /** When its last submission went out, by the phone's clock. */
  lastSentAt: number
}

export const recordOf = ({ userId, payment: { account: _, ...payment }, state, told, isAwaited, sentAt, steps }: Entry): KeptPayment => ({
  userId,
  payment,
  state,
  told,
  isAwaited,
  sentAt,
  traces: steps.map(({ trace }) => trace),
  hasNext: steps.at(-1)?.hasNext,
  lastSentAt: steps.at(-1)?.sentAt ?? sentAt,
})

/** Another version of the app may have written it. What cannot be compared or asked for would hold up every payment of its kind. */
function isReadable(kept: Partial<KeptPayment> | null): kept is KeptPayment {
  const { sentAt, payment, traces } = kept ?? {}
  return typeof sentAt === 'number' && Array.isArray(payment?.payee) && Boolean(payment.shown) && Array.isArray(traces) && traces.length > 0 && traces.every(Boolean)
}

/** `kept` comes from outside. */
export const revived = (kept: unknown): Entry[] => (Array.isArray(kept) ? kept.filter(isReadable).map(entryOf) : [])

function entryOf({ userId, payment, state = 'unknown', told, isAwaited, sentAt, traces, hasNext, lastSentAt }: KeptPayment): Entry {
  const last = { sentAt: lastSentAt, hasNext, outcome: state === 'ended' || state === 'halfway' ? ('completed' as const) : undefined }
  return {
    userId,
    payment,
    state,
    told,
    isAwaited,
    sentAt,
    steps: traces.map((trace, at) => ({ trace, signedAt: steadyNow(), ...(at < traces.length - 1 ? { outcome: 'completed', hasNext: true, sentAt } : last) })),
  }
}
