import { isRefusal } from '@/api'
import { parseTransferSubmitError, TransferAlreadySubmittedError } from '@/failures'
import { logLine } from '@/platform/log'
import { onSessionEnd } from '@/session'
import type { TransferOutcome } from './outcome'
import type { Run } from './run'

/** What people would call the same payment. */
export type Payment = {
  token: string
  /** A tag, an address, an account. */
  payee: string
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

/** `failure`: why nobody knows whether the backend has taken it. */
type Kept = Payment & Submission & { sentAt: number; failure?: unknown }

/** What a task remembers of its own submission. */
export type Own = {
  kept?: Kept
  /** The last one that this task has reported as done. */
  done?: Kept
}

const FOUND_FOR_MS = 300_000
/** Then people may have left the screen, and send the same again. */
const SEEN_WITHIN_MS = 90_000

/**
 * Beside the tasks, since people also go back and begin anew. It lives in memory alone: after a restart nothing is
 * sent by itself, and the activity list tells what went out.
 */
const submitted = new Map<string, Kept>()

onSessionEnd('submitted transfers', () => submitted.clear())

const keyOf = ({ token, payee }: Payment) => `${token} ${payee}`

function recall(payment: Payment, { done }: Own): Kept | undefined {
  const kept = submitted.get(keyOf(payment))
  return kept && kept !== done && Date.now() - kept.sentAt < FOUND_FOR_MS ? kept : undefined
}

function forget(own: Own): void {
  if (own.kept && submitted.get(keyOf(own.kept)) === own.kept) submitted.delete(keyOf(own.kept))
  own.kept = undefined
}

/** After an outcome the same task pays anew. */
export function noteOutcome(run: Run, own: Own): void {
  const { kept } = own
  if (Date.now() - run.startedAt < SEEN_WITHIN_MS) forget(own)
  Object.assign(own, { kept: undefined, done: kept })
}

/**
 * Pays once, however often it is run, and whatever gets lost: an earlier submission is settled before another one is
 * prepared. `prepare` makes a new one.
 */
export async function payOnce(run: Run, own: Own, payment: Payment, prepare: () => Promise<Submission>): Promise<TransferOutcome> {
  own.kept ??= recall(payment, own)
  const earlier = own.kept
  if (earlier) {
    const known = await (earlier.amount === payment.amount ? settle(run, own, earlier) : lookFirst(run, own, earlier))
    if (known) return follow(run, own, earlier, known.taken)
    forget(own)
  }
  const fresh: Kept = { ...payment, ...(await prepare()), sentAt: 0 }
  return follow(run, own, fresh, await submit(run, own, fresh))
}

/** Nothing may be awaited between the question whether this run may pay, and the sending. */
async function send(run: Run, own: Own, kept: Kept): Promise<{ taken: Taken } | { failure: unknown }> {
  run.mayPay()
  own.kept = kept
  kept.sentAt = Date.now()
  submitted.set(keyOf(kept), kept)
  try {
    return { taken: await kept.send() }
  } catch (failure) {
    return parseTransferSubmitError(failure)?.kind === 'alreadyProcessed' ? { taken: {} } : { failure }
  }
}

async function submit(run: Run, own: Own, fresh: Kept): Promise<Taken> {
  const answer = await send(run, own, fresh)
  if ('taken' in answer) return answer.taken
  if (isRefusal(answer.failure)) forget(own)
  else fresh.failure = answer.failure
  throw answer.failure
}

/** Sends the same again, and prepares nothing. Gives nothing once it is certain that it can never be carried out. */
async function settle(run: Run, own: Own, earlier: Kept): Promise<{ taken?: Taken } | undefined> {
  logLine('[transfer] settling an earlier submission')
  const answer = await send(run, own, earlier)
  if ('taken' in answer) {
    earlier.failure = undefined
    return answer
  }
  const fate = await fateOf(run, earlier)
  if (fate === 'lost') return undefined
  // What was taken once is under way, whatever is said of a copy.
  if (fate === 'arrived' || !earlier.failure) return {}
  throw earlier.failure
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

/** Another amount is another wish, but may be meant in place of the first. */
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
