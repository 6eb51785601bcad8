/*
 * Picks the screen for the step named by the route and wires what it reports to where that leads.
 * Most callbacks come from `useDueMoves`; a few go straight to the actions handed in by the
 * caller. Two checks come before the choice, both read from the store once when the step opens: a
 * step without the country it needs draws nothing and goes to `moves.retry`, and a step with
 * nothing to ask is led on. Only the verdict is followed as it changes.
 */
import { useState } from 'react'
import { useOnceInFront } from '@/navigation'
import { KycCountryUnsupportedScreen } from '../pages'
import { KycAddressStep } from './address'
import { DueKycAgreementsScreen } from './DueKycAgreementsScreen'
import { DueKycIntroScreen } from './DueKycIntroScreen'
import { DueKycPendingScreen } from './DueKycPendingScreen'
import { DueKycResultScreen } from './DueKycResultScreen'
import { useDueKycStore } from './due-store'
import { KycDocumentStep, KycFaceStep } from './papers'
import { KycCountryScreen, KycDobScreen, KycNameScreen, KycPhoneScreen, KycTaxIdScreen } from './person'
import { KycOccupationScreen } from './questionnaire'
import { isEmptyStep, needsCountry, type DueKycStep } from './steps'
import { useDueMoves, type DueKycFlowActions } from './use-due-moves'
import { useLeadOn } from './use-lead-on'
import { useNewsOnLeaving } from './use-news-on-leaving'

type DueKycFlowRouteScreenProps = DueKycFlowActions & { step: DueKycStep }

/** One step of the due-diligence check. Steps only say what happened; here it is decided where that leads. */
export function DueKycFlowRouteScreen({ step, ...actions }: DueKycFlowRouteScreenProps) {
  const moves = useDueMoves(step, actions)
  const verdict = useDueKycStore((state) => state.verdict)
  // A step keeps the questions with which it began: answered, they are no longer asked for.
  const [isEmpty] = useState(() => isEmptyStep(step, useDueKycStore.getState()))
  // Fixed at the start like `isEmpty`: a country that is set or cleared while the step is open
  // does not blank it.
  const [isLost] = useState(() => needsCountry(step) && !useDueKycStore.getState().country)
  useOnceInFront(isLost, moves.retry)
  useNewsOnLeaving()

  const { onNavigateBack, onExit, onUseHosted } = actions
  // The pair that ordinary steps need. 'country' and 'face' spread it too and add ways out of
  // their own.
  const form = { onBack: moves.back, onContinue: moves.advance }
  // Both returns stand below the hooks, which React needs called in the same order at each render.
  // Lost goes before empty, or `NothingToAsk` would lead on while `retry` leads elsewhere.
  if (isLost) return null
  if (isEmpty) return <NothingToAsk {...form} />
  switch (step) {
    case 'intro':
      return <DueKycIntroScreen onBack={moves.back} onStart={moves.advance} onUseHosted={onUseHosted} />
    case 'country':
      return <KycCountryScreen {...form} onUnsupported={moves.refuseCountry} onExit={moves.leave} onInReview={moves.wait} />
    case 'country-unsupported':
      return <KycCountryUnsupportedScreen onContinueWithout={onExit} onChangeCountry={onNavigateBack} />
    case 'agreements':
      return <DueKycAgreementsScreen {...form} />
    case 'tax-id':
      return <KycTaxIdScreen {...form} />
    case 'address':
      return <KycAddressStep {...form} />
    case 'dob':
      return <KycDobScreen {...form} />
    case 'name':
      return <KycNameScreen {...form} />
    case 'phone':
      return <KycPhoneScreen {...form} />
    case 'document':
      return <KycDocumentStep {...form} />
    case 'occupation':
      return <KycOccupationScreen {...form} />
    case 'face':
      return <KycFaceStep {...form} onExit={onExit} />
    case 'pending':
      return <DueKycPendingScreen onSettled={moves.settle} onSkip={onExit} />
    case 'result':
      // If `onUseHosted` is undefined, the default in the result screen puts `onRetry` in its
      // place.
      return <DueKycResultScreen verdict={verdict} onDone={moves.finish} onRetry={moves.retry} onResubmit={onUseHosted} />
  }
}

/** Only an address leads here. */
function NothingToAsk({ onBack, onContinue }: { onBack: () => void; onContinue: () => void }) {
  useLeadOn(true, onContinue, onBack)
  return null
}
