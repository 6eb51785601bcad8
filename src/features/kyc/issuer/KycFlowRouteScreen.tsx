import { useState } from 'react'
import { PlaceholderScreen } from '@/navigation'
import { KycIntroScreen } from '../pages'
import { ContinueLaterSheet } from './ContinueLaterSheet'
import { KycPendingScreen } from './KycPendingScreen'
import { KycResultScreen } from './KycResultScreen'
import { useKycStore } from './kyc-store'
import type { KycStep } from './steps'
import { useKycMoves, type KycFlowActions, type KycFlowMode } from './use-kyc-moves'

type KycFlowRouteScreenProps = KycFlowActions & { mode: KycFlowMode; step: KycStep }

/** One step of the card issuer's check. Steps only say what happened; here it is decided where that leads. */
export function KycFlowRouteScreen({ mode, step, ...actions }: KycFlowRouteScreenProps) {
  const [asksLater, setAsksLater] = useState(false)
  const onContinueLater = mode === 'registration' ? () => setAsksLater(true) : undefined
  return (
    <>
      <Step {...{ mode, step, actions, onContinueLater }} />
      <ContinueLaterSheet open={asksLater} onOpenChange={setAsksLater} onLeave={actions.onExit} />
    </>
  )
}

type StepProps = { mode: KycFlowMode; step: KycStep; actions: KycFlowActions; onContinueLater?: () => void }

function Step({ mode, step, actions, onContinueLater }: StepProps) {
  const moves = useKycMoves(mode, step, actions)
  const verdict = useKycStore((state) => state.verdict)
  const reason = useKycStore((state) => state.applicationReason)
  const { onExit } = actions
  switch (step) {
    case 'intro':
      return <KycIntroScreen onBack={moves.back} onStart={moves.start} starting={moves.starting} onLater={onContinueLater && onExit} />
    case 'pending':
      return <KycPendingScreen currentVerdict={verdict} onSettled={moves.settle} onSkip={onContinueLater ?? onExit} />
    case 'result':
      return <KycResultScreen verdict={verdict} reason={reason} onDone={moves.closeResult} onRetry={moves.retry} onResubmit={moves.resubmit} />
    default:
      return <PlaceholderScreen />
  }
}
