import type { RunReport, TransferOutcome } from '@/features/payments'

export type SendConfirmPhase = 'idle' | 'dragging' | 'processing' | 'successMark' | 'successView' | 'error'

export type SendConfirmState = RunReport & {
  phase: SendConfirmPhase
  /** Nobody saw the end of the payment in time. */
  isPendingOutcome: boolean
  /** It takes so long that people may leave. */
  backOutBlockExpired: boolean
}

export type SendConfirmEvent =
  | { does: 'drag' | 'let go early' | 'release' | 'take long' | 'show success' | 'retry' }
  | ({ does: 'fail' } & RunReport)
  | ({ does: 'succeed'; outcome: TransferOutcome } & RunReport)

export const AT_REST: SendConfirmState = { phase: 'idle', isPendingOutcome: false, backOutBlockExpired: false }

/** An event that does not belong to the phase changes nothing, so a second release starts no second payment. */
export function nextSendConfirmState(now: SendConfirmState, event: SendConfirmEvent): SendConfirmState {
  const { phase } = now
  switch (event.does) {
    case 'drag':
      return phase === 'idle' ? { ...now, phase: 'dragging' } : now
    case 'let go early':
      return phase === 'dragging' ? { ...now, phase: 'idle' } : now
    case 'release':
      return phase === 'idle' || phase === 'dragging' ? { ...AT_REST, phase: 'processing' } : now
    case 'take long':
      return phase === 'processing' ? { ...now, backOutBlockExpired: true } : now
    case 'succeed':
      if (phase !== 'processing') return now
      // Nothing has been sent that a mark could stand for.
      return {
        ...now,
        phase: event.news ? 'successView' : 'successMark',
        isPendingOutcome: event.outcome === 'pending',
        news: event.news,
        acknowledge: event.acknowledge,
      }
    case 'fail':
      return phase === 'processing' ? { ...now, phase: 'error', news: event.news, acknowledge: event.acknowledge } : now
    case 'show success':
      return phase === 'successMark' ? { ...now, phase: 'successView' } : now
    case 'retry':
      return phase === 'error' ? AT_REST : now
  }
}

/** Where the ways back lead. "none" holds people while their money is on its way. */
export function wayBackFrom({ phase, backOutBlockExpired }: SendConfirmState): 'previous step' | 'none' | 'home' {
  if (phase === 'successView' || (phase === 'processing' && backOutBlockExpired)) return 'home'
  return phase === 'processing' || phase === 'successMark' ? 'none' : 'previous step'
}
