import type { TransferOutcome } from '../outcome'
import type { Run } from '../run'

/** By what the end of a submission can be asked for, also after a restart. */
export type Trace =
  /** Known by its signature. */
  | { by: 'transfer'; id: string }
  | { by: 'payout'; id: string }
  /** Off the card. Known by its signature. */
  | { by: 'withdrawal'; id: string; lastValidBlockHeight: number }
  | Order

/** An exchange. */
export type Order = {
  by: 'order'
  id: string
  /** The least that it delivers. */
  toAmountMin: string
  /** Where to; null: it stays in the wallet. */
  recipient: string | null
}

/**
 * "unknown": nobody has heard of it, and it may still arrive. "pending": it has been taken. "failed": it moves nothing,
 * now or later.
 */
export type Status = TransferOutcome | 'unknown' | 'failed'

/** How a submission stands. `toAmount` is what an exchange has delivered, once that is known. */
export type Seen<S extends Status = Status> = { status: S; toAmount?: string }

/** One submission of a payment. */
export type Part<T extends Trace = Trace, S extends Status = Exclude<Status, 'failed'>> = Seen<S> & {
  trace: T
  /** By the phone's clock. */
  sentAt: number
  /** Another part of the same payment follows. */
  hasNext?: boolean
}

/** What the backend said when it took a submission; nothing if it had taken it already. */
export type Taken = { status?: string }

/** Something signed and ready to go out. Nothing but `send` moves money. */
export type Submission<T extends Trace = Trace> = {
  trace: T
  hasNext?: boolean
  /** Sends the very same request each time. It is carried out once. */
  send: () => Promise<Taken>
  /** Called once it is completed, with what an exchange has delivered. */
  onCompleted?: (toAmount?: string) => void
}

export type Way<T extends Trace> = {
  /** One look. `isExpired`: by now, no copy still under way can be carried out any more. Fails without an answer. */
  look: (part: Part<T>, isExpired: boolean) => Promise<Seen>
  /** Waits a minute for the end, and fails only if that is a failure. `taken` is missing when the backend did not take it just now. */
  follow: (run: Run, trace: T, taken?: Taken) => Promise<Seen<TransferOutcome>>
}
