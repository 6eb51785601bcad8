/*
 * Sets the shared amount screen up for Apple Pay: the route kind finds the holding, which fills
 * the title and the balance in the header. No `onPay` is passed, so "Pay" only brings up the
 * thanks, and their button leaves the flow for '/'.
 */
import { useTranslation } from '@/i18n'
import { AppleIcon } from '@/icons'
import { useGoBack, useLeaveFlow } from '@/navigation'
import { AmountHeader } from '@/ui/layout'
import { colors } from '@/ui/tokens'
import { depositBalanceText } from '../assets/deposit-holding'
import type { DepositRouteKind } from '../drawer/drawer-store'
import { DepositAmountScreen } from './amount/DepositAmountScreen'
import { useDepositHolding } from './use-deposit-holding'

export function DepositApplePayRouteScreen({ kind }: { kind: DepositRouteKind }) {
  const { t } = useTranslation()
  const goBack = useGoBack()
  const leaveFlow = useLeaveFlow()
  const holding = useDepositHolding(kind)
  // Must come after the hooks, which React needs in the same order at each render. Without a
  // holding there is nothing to title or count.
  if (!holding) return null
  const { symbol, primaryAmount } = holding
  return (
    <DepositAmountScreen
      holding={holding}
      header={
        <AmountHeader
          title={kind === 'fiat' ? t('deposit.methodTitle', { currency: symbol }) : t('deposit.cryptoAmount.title', { symbol })}
          subtitle={t('deposit.applePay.balance', { amount: depositBalanceText(holding, primaryAmount) })}
          onBack={goBack}
        />
      }
      payIcon={<AppleIcon size={20} color={colors.button.primaryText} />}
      onSuccess={() => leaveFlow('/')}
    />
  )
}
