import { isRefusal } from '@/api'
import { parseTransferSubmitError, TransferAlreadySubmittedError } from '@/failures'
import { logLine } from '@/platform/log'
import { steadyNow } from '@/platform/steady-clock'
import {
  claim,
  failIfBegunAnew,
  findEarlier,
  forget,
  hasStoppedHalfway,
  lastStep,
  newsOf,
  noteFailure,
  noteOutcome,
  passOver,
  remember,
  type Entry,
  type Step,
  type Submission,
} from './ledger'
import type { Payment } from './payment'
import type { Run } from './run'
import { follow, look, type Fate, type Taken, type Trace } from './whereabouts'

/** Hears when something goes out, and when it has been taken. */
type Report = (does: 'submitting' | 'confirming') => void

const nobody: Report = () => {}

/** A blockhash lives for about a minute. */
const DEAD_AFTER_MS = 120_000
const GIVEN_UP_AFTER_MS = 86_400_000

/** One run of a payment. What it has come to stays in the ledger. */
export async function payOnce<T>(run: Run, pay: () => Promise<T>): Promise<T> {
  try {
    const end = await pay()
    run.step(() => run.entry && noteOutcome(run, run.entry))
    return end
  } catch (error) {
    noteFailure(run, error)
    throw error
  }
}

/** Finds out what became of an earlier payment that may be meant, before another one is prepared. The run goes on with the same one. */
export async function settleEarlier(run: Run, payment: Payment, report = nobody): Promise<void> {
  claim(run, payment)
  for (;;) {
    const earlier = findEarlier(run, payment)
    if (!earlier) break
    const { entry, isSame } = earlier
    if (!isSame) {
      await makeWay(run, entry)
      continue
    }
    takeOver(run, entry, payment)
    const isAlive = await settle(run, entry, report).catch((error) => {
      if (!isGivenUp(entry)) throw error
      return false
    })
    if (isAlive) return
    run.step(() => failUnlessCarrier(run, entry))
    entry.steps.pop()
    if (entry.steps.length) return
    forget(entry)
  }
  run.entry = { payment, owner: run.owner, carrier: run, sentAt: 0, steps: [] }
}

function takeOver(run: Run, entry: Entry, payment: Payment): void {
  failIfBegunAnew(run)
  if (hasStoppedHalfway(entry)) Object.assign(entry, { payment, owner: run.owner })
  Object.assign(entry, { carrier: run, restsSince: undefined })
  run.entry = entry
}

function failUnlessCarrier(run: Run, { carrier }: Entry): void {
  if (carrier !== run) throw new Error('transfer_begun_anew')
}

/** One step of the run's payment, unless it has been made already. `prepare` makes it ready to go out. */
export async function carryOut<T extends Trace>(run: Run, at: number, prepare: () => Promise<Submission<T>>, report = nobody): Promise<Step<T>> {
  const entry = run.entry!
  const made = entry.steps[at] as Step<T> | undefined
  if (made) return made

  const step: Step<T> = { ...(await prepare()), signedAt: steadyNow() }
  report('submitting')
  const answer = await send(run, entry, step)
  // Whoever began anew meanwhile may have sent a copy that was taken.
  if ('failure' in answer && !step.isTaken) {
    if (isRefusal(answer.failure)) giveUp(run, entry, step)
    else step.failure = answer.failure
    throw answer.failure
  }
  report('confirming')
  try {
    await followUp(run, step, 'taken' in answer ? answer.taken : undefined)
  } catch (error) {
    giveUp(run, entry, step)
    throw error
  }
  return step
}

/** It moves nothing. Another run may have gone on with it, and finds out by itself. */
function giveUp(run: Run, entry: Entry, step: Step): void {
  if (entry.carrier !== run) return
  entry.steps = entry.steps.filter((one) => one !== step)
  if (!entry.steps.length) forget(entry)
}

/** Nothing may be awaited between the question whether this run may pay, and the sending. What has begun is carried through. */
async function send(run: Run, entry: Entry, step: Step): Promise<{ taken: Taken } | { failure: unknown }> {
  run.step(() => (entry.steps.length ? failUnlessCarrier(run, entry) : failIfBegunAnew(run)))
  if (!entry.steps.includes(step)) entry.steps.push(Object.assign(step, { sentAt: Date.now() }))
  entry.sentAt ||= Date.now()
  remember(entry)
  let taken: Taken = {}
  try {
    taken = await step.send!()
  } catch (failure) {
    if (parseTransferSubmitError(failure)?.kind !== 'alreadyProcessed') return { failure }
  }
  Object.assign(step, { isTaken: true, failure: undefined })
  return { taken }
}

async function followUp(run: Run, step: Step, taken?: Taken): Promise<void> {
  const end = await follow(run, step.trace, taken)
  Object.assign(step, end)
  if (end.outcome === 'completed') step.onArrival?.(end)
}

/** Whether the last submission is done, or under way. If not, it can never be carried out. */
async function settle(run: Run, entry: Entry, report: Report): Promise<boolean> {
  const step = lastStep(entry)!
  if (step.outcome === 'completed') return true
  logLine('[payment] settling an earlier submission', step.trace)
  return step.trace.by === 'order' ? settleOrder(run, entry, step, report) : sendAgain(run, entry, step)
}

/** An order tells how it stands, and is read first. */
async function settleOrder(run: Run, entry: Entry, step: Step, report: Report): Promise<boolean> {
  const hasHadItsMinute = step.outcome === 'pending'
  const fate = hasHadItsMinute ? await ask(run, step) : await run.step(() => look(step.trace, false))
  if (fate === 'lost') return false
  if (fate === 'open') {
    if (hasHadItsMinute) return true
    report('submitting')
    // The submit may never have arrived.
    const answer = step.send && (await send(run, entry, step))
    if (answer && 'failure' in answer) throw answer.failure
  }
  report('confirming')
  return hasNotFailed(run, step)
}

async function sendAgain(run: Run, entry: Entry, step: Step): Promise<boolean> {
  const answer = step.send ? await send(run, entry, step) : { failure: undefined }
  if ('taken' in answer) return hasNotFailed(run, step, answer.taken)
  const fate = await ask(run, step)
  if (fate === 'lost') return false
  // What was taken once is under way, whatever is said of a copy. Otherwise the chain's word counts once no copy can follow.
  const isUnknown = fate === 'open' || (step.send && !isTooLate(step))
  if (isUnknown && !step.isTaken) throw step.failure ?? answer.failure ?? new TransferAlreadySubmittedError()
  return hasNotFailed(run, step)
}

/** That an earlier one has failed is no reason to fail now. */
async function hasNotFailed(run: Run, step: Step, taken?: Taken): Promise<boolean> {
  try {
    await followUp(run, step, taken)
    return true
  } catch (error) {
    logLine('[payment] an earlier submission has failed', error)
    return run.step(() => false)
  }
}

/** Another wish may be meant in place of an earlier one, and waits as long as that may still arrive. */
async function makeWay(run: Run, entry: Entry): Promise<void> {
  const step = lastStep(entry)!
  const isKnown = step.outcome === 'completed'
  const seen = isKnown ? 'arrived' : await ask(run, step)
  // A top-up shows on the card at once.
  if (seen === 'arrived' && !isKnown && step.onArrival) hasNotFailed(run, step).catch(() => {})
  const fate = fateOf(entry, step, seen)
  if (fate === 'open' && !isGivenUp(entry)) {
    run.page.hear?.(newsOf(run, entry, 'unknown'))
    throw step.failure ?? new TransferAlreadySubmittedError()
  }
  passOver(run, entry)
  if (fate !== 'arrived') return
  run.page.hear?.(newsOf(run, entry, 'wentThrough'))
  throw new TransferAlreadySubmittedError()
}

/** What the fate of a submission means for the whole payment. */
function fateOf(entry: Entry, { trace }: Step, fate: Fate): Fate {
  if (trace.by !== 'order') return fate
  // Before the exchange, the money had left the card.
  if (entry.payment.kind === 'withdrawal' && fate === 'lost') return 'arrived'
  // What the exchange leaves in the wallet has not reached the card, and may be on its way there.
  if (entry.payment.kind === 'topUp' && fate === 'arrived' && !trace.recipient) return entry.restsSince === undefined ? 'open' : 'lost'
  return fate
}

/** Whether no copy still under way can be carried out any more. The steady clock begins anew with the app, and then the phone's will do. */
const isTooLate = ({ send, signedAt, sentAt }: Step): boolean =>
  steadyNow() - signedAt > DEAD_AFTER_MS || (!send && sentAt !== undefined && Date.now() - sentAt > DEAD_AFTER_MS)

/** A service that is broken does not block a payee for ever. The phone's clock may have been set, and does not decide alone. */
function isGivenUp(entry: Entry): boolean {
  const step = lastStep(entry)
  return step !== undefined && isTooLate(step) && Date.now() - (step.sentAt ?? entry.sentAt) > GIVEN_UP_AFTER_MS
}

/** "open" also while nobody can tell. */
async function ask(run: Run, step: Step): Promise<Fate> {
  try {
    return await run.step(() => look(step.trace, isTooLate(step)))
  } catch {
    return run.step(() => 'open' as const)
  }
}
