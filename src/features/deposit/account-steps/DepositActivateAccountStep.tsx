/*
 * Connects the sheet that activates an account to the steps of the deposit drawer: back pops a
 * step, and a finished account pushes its details.
 */
import { popDepositDrawerStep, pushDepositDrawerStep } from '../drawer/drawer-store'
import { useExitDepositFlow } from '../drawer/use-exit-deposit-flow'
import { ActivateAccountSheet, resolveVirtualAccountCurrencyOrDefault } from '../virtual-account'
import { useStartEndorsement } from './use-start-endorsement'

type DepositActivateAccountStepProps = { fiatId: string; resumeEndorsement?: { schema: string | null; code: string } }

/**
 * `fiatId` goes to the endorsement page unchanged, while the sheet gets a currency resolved from
 * it, with a default.
 */
export const DepositActivateAccountStep = ({ fiatId, resumeEndorsement }: DepositActivateAccountStepProps) => (
  <ActivateAccountSheet
    currency={resolveVirtualAccountCurrencyOrDefault(fiatId)}
    onBack={popDepositDrawerStep}
    onClose={useExitDepositFlow()}
    onAccountReady={({ id }) => pushDepositDrawerStep({ kind: 'accountDetails', fiatId, accountId: id })}
    onStartEndorsement={useStartEndorsement(fiatId)}
    resumeEndorsement={resumeEndorsement}
  />
)
