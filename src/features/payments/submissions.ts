import { isRefusal } from '@/api'
import { parseTransferSubmitError } from '@/failures'
import { logLine } from '@/platform/log'
import { steadyNow } from '@/platform/steady-clock'
import { idOf, lastPart, latestRun, stateOf, type Entry, type Work } from './entry'
import { entryBy, happen, recordKept, remember } from './ledger'
import type { TransferOutcome } from './outcome'
import type { Run } from './run'
import { overtakenError } from './turns'
import { follow, look, type Seen, type Submission, type Taken, type Trace } from './whereabouts'

/** Hears when something goes out, and when it has been taken. */
export type Report = (does: 'submitting' | 'confirming') => void

/** A blockhash lives for about a minute. */
const EXPIRED_AFTER_MS = 120_000
export const GIVEN_UP_AFTER_MS = 86_400_000

/** Whether no copy still under way can be carried out any more. The steady clock begins anew with the app, and then the phone's will do. */
function isExpired(entry: Entry): boolean {
  const { signedAt, submission } = entry.work
  return steadyNow() - signedAt > EXPIRED_AFTER_MS || (!submission && Date.now() - lastPart(entry).sentAt > EXPIRED_AFTER_MS)
}

/** What is heard of a part counts as long as no other has followed. */
function note(id: string, trace: Trace, seen: Seen, change?: Partial<Work>): Entry | undefined {
  const entry = entryBy(id)
  return entry && lastPart(entry).trace.id === trace.id ? happen(id, { is: 'heard', ...seen }, change) : entry
}

const statusOf = (id: string, trace: Trace) => entryBy(id)?.parts.find((part) => part.trace.id === trace.id)?.status

/** Asks how the last part stands, and gives the payment as it is then. Fails without an answer. */
export async function ask(run: Run, entry: Entry): Promise<Entry> {
  const part = lastPart(entry)
  if (part.status === 'completed') return entry
  const isLate = isExpired(entry)
  // A service that is broken does not block a payee for ever. The phone's clock may have been set, and does not decide alone.
  const isGivenUp = isLate && Date.now() - part.sentAt > GIVEN_UP_AFTER_MS
  const seen = await run
    .step(() => look(part, isLate))
    .catch((error): Seen => {
      if (!isGivenUp) throw error
      return { status: 'unknown' }
    })
  return note(idOf(entry), part.trace, isGivenUp && seen.status === 'unknown' ? { status: 'failed' } : seen) ?? entry
}

/** Of several runs that have found a payment, only the latest may send anything. Its end is everybody's. */
export function failUnlessLatest(run: Run, id: string): void {
  const entry = entryBy(id)
  if (!entry || (latestRun(entry) !== run && stateOf(entry) !== 'completed')) throw overtakenError(entry)
}

/** Undefined: another copy was taken. Fails as long as nobody knows whether it arrives. */
export async function send(run: Run, id: string, { trace, send: submit }: Submission, isCopy = false): Promise<Taken | undefined> {
  try {
    const taken = await submit().catch((failure) => {
      if (parseTransferSubmitError(failure)?.kind === 'alreadyProcessed') return {}
      throw failure
    })
    note(id, trace, { status: 'pending' })
    return taken
  } catch (failure) {
    const [entry, status] = [entryBy(id), statusOf(id, trace)]
    if (status && status !== 'unknown') return undefined
    // That one copy is refused tells nothing of the others.
    if (isCopy) throw entry?.work.failure ?? failure
    if (entry && latestRun(entry) === run && isRefusal(failure)) note(id, trace, { status: 'failed' })
    else remember(id, { failure })
    throw failure
  }
}

/** An order tells how it stands, and is never sent again unread. The chain may not know the rest yet: its word counts once a copy was refused. */
async function sendAgain(run: Run, entry: Entry, submission: Submission, report: Report): Promise<Taken | undefined> {
  const id = idOf(entry)
  const isOrder = submission.trace.by === 'order'
  const isUnknown = async () => lastPart(await ask(run, entry))?.status === 'unknown'
  if (isOrder && !(await isUnknown())) return undefined
  await recordKept()
  run.step(() => failUnlessLatest(run, id))
  report('submitting')
  try {
    return await send(run, id, submission, true)
  } catch (failure) {
    if (isOrder || !isExpired(entry) || (await isUnknown().catch(() => true))) throw failure
    return undefined
  }
}

/** Waits a minute for the end of one part. */
export async function seeEnd(run: Run, id: string, trace: Trace, taken?: Taken): Promise<Seen<TransferOutcome>> {
  try {
    const end = await follow(run, trace, taken)
    note(id, trace, end, { hadItsMinute: true })
    return end
  } catch (error) {
    note(id, trace, { status: 'failed' })
    throw error
  }
}

/** Does all to learn how the last part ends. One that has failed leaves the payment, which is no reason to fail now. */
export async function seeThrough(run: Run, id: string, report: Report): Promise<void> {
  const entry = entryBy(id)!
  const { trace, status } = lastPart(entry)
  const { submission, hadItsMinute } = entry.work
  try {
    const taken = status === 'unknown' && submission ? await sendAgain(run, entry, submission, report) : undefined
    if (statusOf(id, trace) === 'pending' && !(trace.by === 'order' && hadItsMinute)) {
      report('confirming')
      await seeEnd(run, id, trace, taken)
    }
  } catch (failure) {
    logLine('[payment] an earlier submission has not arrived', trace, failure)
    remember(id, { failure })
  }
  if (entryBy(id)) run.step(() => failUnlessLatest(run, id))
}
