/*
 * Connects the sheet for choosing an account to the deposit drawer, leading on to an account's
 * details, to activation or to the identity check.
 */
import { useRouter } from 'expo-router'
import { closeDepositDrawer, popDepositDrawerStep, pushDepositDrawerStep } from '../drawer/drawer-store'
import { useExitDepositFlow } from '../drawer/use-exit-deposit-flow'
import { ChooseAccountSheet, resolveVirtualAccountCurrencyOrDefault } from '../virtual-account'

/**
 * The details step gets this step's `fiatId` even for an account in another currency, because a
 * listed account brings its own. Activation passes the chosen currency in lower case, as `fiatId`
 * is written.
 */
export function DepositChooseAccountStep({ fiatId }: { fiatId: string }) {
  const router = useRouter()
  return (
    <ChooseAccountSheet
      initialCurrency={resolveVirtualAccountCurrencyOrDefault(fiatId)}
      onBack={popDepositDrawerStep}
      onClose={useExitDepositFlow()}
      onAccountReady={({ id }) => pushDepositDrawerStep({ kind: 'accountDetails', fiatId, accountId: id })}
      onActivate={(currency) => pushDepositDrawerStep({ kind: 'activateAccount', fiatId: currency.toLowerCase() })}
      onVerifyIdentity={() => {
        closeDepositDrawer()
        // Only home has the drawer.
        router.push({ pathname: '/profile/account/kyc-due', params: { returnTo: '/' } })
      }}
    />
  )
}
