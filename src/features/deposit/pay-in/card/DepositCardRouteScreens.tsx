/*
 * Pays a deposit with the session's active card. The amount screen and the details drawer share
 * that card, and both paying and renaming go through `change`, so the next render shows the new
 * total or name. Leaving the screen forgets the active card.
 */
import { useEffect, useState } from 'react'
import { CardIcon } from '@/features/recipients/avatar'
import { useTranslation } from '@/i18n'
import { add, formatCompactCardNumber, toMoney } from '@/money'
import { useGoBack, useLeaveFlow } from '@/navigation'
import { AppHeaderCircleButton } from '@/ui/header-buttons'
import { AmountHeader } from '@/ui/layout'
import type { DepositRouteKind } from '../../drawer/drawer-store'
import { depositRepository } from '../../methods/deposit-methods'
import { useDepositSessionStore, type DepositCard } from '../../methods/deposit-session'
import { DepositAmountScreen } from '../amount/DepositAmountScreen'
import { useDepositHolding } from '../use-deposit-holding'
import { getDepositCardTitle } from './deposit-card'
import { DepositCardDetailsDrawer } from './DepositCardDetailsDrawer'

/**
 * The kind is fixed by the component, so the two routes need no props.
 */
export const DepositCardRouteScreen = () => <CardAmountRouteScreen kind="fiat" />

export const DepositCryptoCardRouteScreen = () => <CardAmountRouteScreen kind="crypto" />

/** Empty without a card, as after a reload. */
function CardAmountRouteScreen({ kind }: { kind: DepositRouteKind }) {
  const { t } = useTranslation()
  const goBack = useGoBack()
  const leaveFlow = useLeaveFlow()
  const holding = useDepositHolding(kind)
  const { activeCard: card, updateActiveCard, clear } = useDepositSessionStore()
  const [showsDetails, setShowsDetails] = useState(false)
  // `clear` is returned, not called, which makes it the cleanup: the card is dropped when the
  // screen goes away. Calling it here would empty the screen as soon as it appeared.
  useEffect(() => clear, [clear])

  if (!holding || !card) return null
  // Updates the session as well as the repository, because the screen draws from the session.
  // Paying 75 on a total of '0' passes in a card with '75'. That total is in the holding's own
  // currency for 'fiat' and in dollars for 'crypto', which is why the drawer gets its currency by
  // kind.
  const change = (changed: DepositCard) => {
    depositRepository.upsertSavedCard(changed)
    updateActiveCard(changed)
  }
  // Without a custom name this is already the number, so the header adds the number as a subtitle
  // only to a named card.
  const title = getDepositCardTitle(card)
  return (
    <>
      <DepositAmountScreen
        holding={holding}
        header={
          <AmountHeader title={title} subtitle={card.customName && formatCompactCardNumber(card.lastFour)} onBack={goBack}>
            <AppHeaderCircleButton accessibilityLabel={title} onPress={() => setShowsDetails(true)}>
              <CardIcon network={card.network} />
            </AppHeaderCircleButton>
          </AmountHeader>
        }
        note={t('deposit.cardAmount.externalFees')}
        onPay={(amount) => change({ ...card, totalDeposits: toMoney(add(card.totalDeposits, amount)) })}
        onSuccess={() => leaveFlow('/')}
      />
      <DepositCardDetailsDrawer
        card={card}
        currencyCode={kind === 'fiat' ? holding.primaryCurrency : 'USD'}
        open={showsDetails}
        onOpenChange={setShowsDetails}
        onCardChange={change}
        onDelete={() => {
          // Needs no call to `clear`: going back unmounts the screen, and the effect's cleanup
          // does it.
          depositRepository.removeSavedCard(card.id)
          goBack()
        }}
      />
    </>
  )
}
