import type { DueKycStatus } from '@/api'
import { useInFrontCheck } from '@/navigation/use-in-front-check'
import { useDueKycStore } from './due-store'
import { getPreviousDueKycStep, stepAfter, type DueKycStep } from './steps'
import { verdictOf, type DueKycVerdict } from './verdict'

export type DueKycFlowActions = {
  /** Opens a step on top. */
  onNavigate: (step: DueKycStep) => void
  /** Opens a step in place of all that are open: what has been handed in is not handed in again. */
  onNavigateReplace: (step: DueKycStep) => void
  onNavigateBack: () => void
  /** Leaves the check unfinished. */
  onExit: () => void
  onFinish: (verdict: DueKycVerdict | null) => void
  /** Starts over at the first step. */
  onRestart: () => void
  /** Goes on at the provider's page. */
  onUseHosted: () => void
}

/** Where each step of the due-diligence check leads. An answer that comes after its step was left leads nowhere. */
export function useDueMoves(step: DueKycStep, { onNavigate, onNavigateReplace, onNavigateBack, onExit, onFinish, onRestart }: DueKycFlowActions) {
  const isInFront = useInFrontCheck()
  const { set, clear } = useDueKycStore.getState()
  const whileInFront = (move: () => void) => () => {
    if (isInFront()) move()
  }
  return {
    back: () => (getPreviousDueKycStep(step) ? onNavigateBack() : onExit()),
    advance: whileInFront(() => {
      const next = stepAfter(step, useDueKycStore.getState())
      if (next === 'pending') onNavigateReplace(next)
      else if (next) onNavigate(next)
    }),
    wait: whileInFront(() => onNavigateReplace('pending')),
    refuseCountry: whileInFront(() => onNavigate('country-unsupported')),
    leave: whileInFront(onExit),
    settle: (status: DueKycStatus) => {
      set({ verdict: verdictOf(status) })
      onNavigateReplace('result')
    },
    finish: () => {
      const { verdict } = useDueKycStore.getState()
      clear()
      onFinish(verdict)
    },
    retry: () => {
      clear()
      onRestart()
    },
  }
}
