/*
 * Draws the screen that belongs to the current step and gives it its ways out. Most of these come
 * from useKycMoves, which knows the mode and the step; plain moves go straight to the actions of
 * the route. The last verdict and its reasons come from the KYC store and are handed to the
 * waiting and result screens. Beside the step lies one sheet that asks before somebody leaves a
 * registration, and its answer leads to onExit.
 */
import { useState } from 'react'
import { KycCountryUnsupportedScreen, KycIntroScreen } from '../pages'
import { KycAgreementsScreen } from './agreements'
import { ContinueLaterSheet } from './ContinueLaterSheet'
import { KycAddressFormScreen, KycDobScreen, KycNameScreen, KycNationalIdScreen, KycOccupationScreen, KycPhoneScreen, KycResidencyScreen } from './forms'
import { KycPendingScreen } from './KycPendingScreen'
import { KycRainHostedScreen } from './KycRainHostedScreen'
import { KycResultScreen } from './KycResultScreen'
import { useKycStore } from './kyc-store'
import type { KycStep } from './steps'
import { KycTermsScreen } from './terms'
import { useKycMoves, type KycFlowActions, type KycFlowMode } from './use-kyc-moves'

type KycFlowRouteScreenProps = KycFlowActions & { mode: KycFlowMode; step: KycStep }

/** One step of the card issuer's check. Steps only say what happened; here it is decided where that leads. */
export function KycFlowRouteScreen({ mode, step, ...actions }: KycFlowRouteScreenProps) {
  const [asksLater, setAsksLater] = useState(false)
  // Only a registration can be put off through the sheet. In another mode this is undefined, and
  // the steps get no such handler.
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
  // The hooks stand above the switch, since each case returns and hooks have to run in the same
  // order on every draw.
  const moves = useKycMoves(mode, step, actions)
  const verdict = useKycStore((state) => state.verdict)
  const reason = useKycStore((state) => state.applicationReason)
  const { onNavigate, onNavigateBack, onExit } = actions
  // What the form steps share. They save through `submission` and call onContinue when they are
  // through, so a new form step needs no more than these props.
  const form = { onBack: moves.back, onContinueLater, onContinue: moves.advance, submission: moves.submission }
  switch (step) {
    case 'intro':
      // Here onContinueLater only tells whether leaving is on offer. The intro then leaves at once
      // through onExit, without the sheet's question.
      return <KycIntroScreen onBack={moves.back} onStart={moves.start} starting={moves.starting} onLater={onContinueLater && onExit} />
    case 'residency':
      return <KycResidencyScreen {...form} />
    case 'address':
      // A country that is not served leads aside to its own step instead of on to the next one.
      return <KycAddressFormScreen {...form} onUnsupported={() => onNavigate('country-unsupported')} />
    case 'occupation':
      return <KycOccupationScreen {...form} />
    case 'name':
      return <KycNameScreen {...form} />
    case 'dob':
      return <KycDobScreen {...form} />
    case 'phone':
      return <KycPhoneScreen {...form} />
    case 'national-id':
      return <KycNationalIdScreen {...form} />
    case 'country-unsupported':
      // Changing the country is a step back, so that the form from which people came is shown
      // again, not a second one on top.
      return <KycCountryUnsupportedScreen onContinueWithout={onExit} onChangeCountry={onNavigateBack} />
    case 'hosted':
      return <KycRainHostedScreen onBack={moves.closePage} onFinished={moves.finishPage} />
    case 'terms':
      // Accepted terms go through acceptTerms, while the hosted page is just another step to open.
      return <KycTermsScreen onBack={onNavigateBack} onDone={moves.acceptTerms} onOpenHosted={() => onNavigate('hosted')} />
    case 'agreements':
      return <KycAgreementsScreen onBack={moves.back} onContinueLater={onContinueLater} onContinue={moves.acceptAgreements} />
    case 'pending':
      // The verdict decides how patient the wait is: with 'terms' the first such answers are let
      // pass, as the issuer may not have noted the acceptance yet. Skipping asks through the sheet
      // in a registration and leaves directly otherwise.
      return <KycPendingScreen currentVerdict={verdict} onSettled={moves.settle} onSkip={onContinueLater ?? onExit} />
    case 'result':
      // Both values may be null here. A refusal that is not final has a reason but no verdict.
      return <KycResultScreen verdict={verdict} reason={reason} onDone={moves.closeResult} onRetry={moves.retry} onResubmit={moves.resubmit} />
  }
}
