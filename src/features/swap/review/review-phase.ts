import type { RunReport } from '@/features/payments'
import type { SwapStage } from '../run'

type Failure = RunReport & { error: unknown }

export type ReviewPhase =
  | { is: 'idle' }
  /** `isLate`: it has taken so long that people may leave. */
  | { is: 'processing'; stage: SwapStage; isLate: boolean }
  | { is: 'submitted' }
  | ({ is: 'error' } & Failure)

type ReviewEvent = { does: 'confirm' } | { does: 'reach'; stage: SwapStage } | { does: 'take long' } | ({ does: 'fail' } & Failure)

export function nextReviewPhase(now: ReviewPhase, event: ReviewEvent): ReviewPhase {
  if (event.does === 'confirm') return { is: 'processing', stage: 'preparing', isLate: false }
  if (event.does === 'fail') return { is: 'error', error: event.error, news: event.news, acknowledge: event.acknowledge }
  if (now.is !== 'processing') return now
  if (event.does === 'take long') return { ...now, isLate: true }
  return event.stage === 'confirming' ? { is: 'submitted' } : { ...now, stage: event.stage }
}

export const isRunning = ({ is }: ReviewPhase) => is === 'processing' || is === 'submitted'

/** The price is agreed, and no newer one counts. While nobody knows how an exchange has ended, the next press asks first. */
export const keepsPrice = (phase: ReviewPhase) => isRunning(phase) || (phase.is === 'error' && phase.news !== undefined)

/** Where every way back leads: the header's arrow, the system's button and the gesture. None while the order is on its way. */
export function wayBackFrom(phase: ReviewPhase): 'amount' | 'home' | 'none' {
  if (phase.is === 'idle' || phase.is === 'error') return 'amount'
  return phase.is === 'submitted' || phase.isLate ? 'home' : 'none'
}
