/*
 * Turns the step on top of the drawer's stack into its screen, handing over the ids that the step
 * carries. The person's tag is not part of a step, so it comes in separately for the two screens
 * that need it.
 */
import { DepositAccountDetailsStep } from '../account-steps/DepositAccountDetailsStep'
import { DepositActivateAccountStep } from '../account-steps/DepositActivateAccountStep'
import { DepositChooseAccountStep } from '../account-steps/DepositChooseAccountStep'
import { DepositAssetStep } from '../assets/DepositAssetStep'
import { DepositMethodStep } from '../methods/DepositMethodStep'
import { DepositCryptoAddressStep } from '../receive/DepositCryptoAddressStep'
import { DepositQrStep } from '../receive/DepositQrStep'
import type { DepositDrawerStep } from './drawer-store'

export function StepView({ step, ulveraTag }: { step: DepositDrawerStep; ulveraTag: string | null }) {
  // The cases cover the whole step union and there is no default, so a new kind needs a case here
  // to be shown.
  switch (step.kind) {
    case 'asset':
      return <DepositAssetStep />
    case 'method':
      // This screen is told just whether a tag exists, not what it is.
      return <DepositMethodStep holdingId={step.holdingId} routeKind={step.routeKind} hasTag={ulveraTag !== null} />
    case 'qr':
      return <DepositQrStep tag={ulveraTag ?? ''} />
    case 'cryptoAddress':
      return <DepositCryptoAddressStep assetId={step.assetId} />
    case 'chooseAccount':
      return <DepositChooseAccountStep fiatId={step.fiatId} />
    case 'activateAccount':
      return <DepositActivateAccountStep fiatId={step.fiatId} resumeEndorsement={step.resumeEndorsement} />
    case 'accountDetails':
      return <DepositAccountDetailsStep fiatId={step.fiatId} accountId={step.accountId} />
  }
}
