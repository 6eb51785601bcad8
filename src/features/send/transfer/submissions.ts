import { isRefusal } from '@/api'
import { parseTransferSubmitError, TransferAlreadySubmittedError } from '@/failures'
import { isFoundAfter, isSeenBy, type Run, type TransferOutcome } from '@/features/payments'
import { logLine } from '@/platform/log'
import { steadyNow } from '@/platform/steady-clock'
import { onSessionEnd } from '@/session'

/** What people would call the same payment. */
export type Payment = {
  token: string
  /** The recipient's names, as far as they are known: a tag and the address behind it, an account's details and its place among the contacts. */
  payee: string[]
  /** What others may have as well, such as the last digits of an account. */
  trait?: string
  /** In whole tokens. */
  amount: string
}

/** What the backend said when it took a submission; nothing if it had taken it already. */
export type Taken = { status?: string }

/** Something signed and ready to go out. Nothing but `send` moves money. */
export type Submission = {
  /** Sends the very same request each time. It is carried out once. */
  send: () => Promise<Taken>
  /** Whether no copy still under way can be carried out any more. */
  isDead: () => Promise<boolean> | boolean
  /** Asks who knows whether it got through. Fails without an answer. */
  hasArrived: () => Promise<boolean>
  /** Waits for the end. Fails only if that is a failure. `taken` is missing when the backend did not take it just now. */
  follow: (run: Run, taken?: Taken) => Promise<TransferOutcome>
}

type Kept = Payment &
  Submission & {
    sentAt: number
    /** The backend has taken a copy of it. */
    isTaken?: boolean
    /** Why nobody knows whether it has. */
    failure?: unknown
    /** When people were told of its outcome, by the steady clock. */
    seenAt?: number
  }

/** What a task remembers of its own submission. */
export type Own = {
  kept?: Kept
  /** The last one that this task has reported as done. */
  done?: Kept
}

/**
 * Beside the tasks, since people also go back and begin anew. It lives in memory alone: after a restart nothing is
 * sent by itself, and the activity list tells what went out.
 */
let submitted: Kept[] = []

onSessionEnd('submitted transfers', () => (submitted = []))

const isSamePayee = (one: Payment, other: Payment) => one.token === other.token && one.payee.some((name) => other.payee.includes(name))

/** Contacts keep an account's details to themselves, so the last digits have to do: nothing is reported as paid by them, but nothing is paid over them either. */
const maySharePayee = (one: Payment, other: Payment) => isSamePayee(one, other) || (one.token === other.token && one.trait !== undefined && one.trait === other.trait)

function recall(run: Run, { done }: Own, payment: Payment): Kept | undefined {
  const isOpen = (kept: Kept) => kept !== done && isFoundAfter(kept.sentAt) && (kept.seenAt === undefined || kept.seenAt > run.startedAt)
  return submitted.findLast((kept) => isOpen(kept) && maySharePayee(kept, payment))
}

export function forget(own: Own): void {
  submitted = submitted.filter((kept) => kept !== own.kept)
  own.kept = undefined
}

/** After an outcome the same task pays anew. */
export function noteOutcome(run: Run, own: Own): void {
  const { kept } = own
  if (kept && isSeenBy(run)) kept.seenAt = steadyNow()
  Object.assign(own, { kept: undefined, done: kept })
}

/** What became of an earlier submission of the same payment. Nothing if there is none, or if it can never arrive. */
export async function settleEarlier(run: Run, own: Own, payment: Payment): Promise<TransferOutcome | undefined> {
  run.isFor([...payment.payee, payment.trait].flatMap((name) => (name ? `${payment.token} ${name}` : [])))
  for (;;) {
    const earlier = (own.kept ??= recall(run, own, payment))
    if (!earlier) return undefined
    const isRepeat = earlier.amount === payment.amount && isSamePayee(earlier, payment)
    const known = await (isRepeat ? settle(run, own, earlier) : lookFirst(run, own, earlier))
    if (known) return follow(run, own, earlier, known.taken)
    forget(own)
  }
}

/**
 * Pays once, however often it is run, and whatever gets lost: an earlier submission is settled before another one is
 * prepared. `prepare` makes a new one.
 */
export async function payOnce(run: Run, own: Own, payment: Payment, prepare: () => Promise<Submission>): Promise<TransferOutcome> {
  const settled = await settleEarlier(run, own, payment)
  if (settled) return settled
  const fresh: Kept = { ...payment, ...(await prepare()), sentAt: 0 }
  return follow(run, own, fresh, await submit(run, own, fresh))
}

/** Nothing may be awaited between the question whether this run may pay, and the sending. */
async function send(run: Run, own: Own, kept: Kept): Promise<{ taken: Taken } | { failure: unknown }> {
  run.mayPay()
  own.kept = kept
  kept.sentAt = Date.now()
  submitted = [...submitted.filter((one) => !isSamePayee(one, kept)), kept]
  let taken: Taken = {}
  try {
    taken = await kept.send()
  } catch (failure) {
    if (parseTransferSubmitError(failure)?.kind !== 'alreadyProcessed') return { failure }
  }
  Object.assign(kept, { isTaken: true, failure: undefined })
  return { taken }
}

async function submit(run: Run, own: Own, fresh: Kept): Promise<Taken> {
  const answer = await send(run, own, fresh)
  if ('taken' in answer) return answer.taken
  // Whoever began anew meanwhile has sent a copy.
  if (fresh.isTaken) return {}
  if (isRefusal(answer.failure)) forget(own)
  else fresh.failure = answer.failure
  throw answer.failure
}

/** Sends the same again, and prepares nothing. Gives nothing once it is certain that it can never be carried out. */
async function settle(run: Run, own: Own, earlier: Kept): Promise<{ taken?: Taken } | undefined> {
  logLine('[transfer] settling an earlier submission')
  const answer = await send(run, own, earlier)
  if ('taken' in answer) return answer
  const fate = await fateOf(run, earlier)
  if (fate === 'lost') return undefined
  // What was taken once is under way, whatever is said of a copy.
  if (fate === 'arrived' || earlier.isTaken) return {}
  throw earlier.failure ?? answer.failure
}

/** "open" while it may still arrive, or nobody can tell. */
async function fateOf(run: Run, { isDead, hasArrived }: Kept): Promise<'open' | 'arrived' | 'lost'> {
  try {
    if (!(await run.step(isDead))) return 'open'
    return (await run.step(hasArrived)) ? 'arrived' : 'lost'
  } catch {
    return 'open'
  }
}

/** Another amount is another wish, and an account with the same last digits may be another one. Both may be meant in place of the first. */
async function lookFirst(run: Run, own: Own, earlier: Kept): Promise<undefined> {
  const unsettled = earlier.failure ?? new TransferAlreadySubmittedError()
  const isDead = await ask(run, earlier.isDead, unsettled)
  if (await ask(run, earlier.hasArrived, unsettled)) {
    forget(own)
    throw new TransferAlreadySubmittedError()
  }
  // It may still arrive.
  if (!isDead) throw unsettled
}

async function ask(run: Run, question: () => Promise<boolean> | boolean, unanswered: unknown): Promise<boolean> {
  try {
    return await run.step(question)
  } catch {
    throw unanswered
  }
}

async function follow(run: Run, own: Own, kept: Kept, taken?: Taken): Promise<TransferOutcome> {
  try {
    return await kept.follow(run, taken)
  } catch (error) {
    forget(own)
    throw error
  }
}
