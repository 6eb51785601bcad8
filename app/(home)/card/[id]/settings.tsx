/*
 * Connects a card's settings with their pages and works out whether the card may be closed and
 * what to say about its money.
 */
import { useRouter } from 'expo-router'
import { useCardCollateral } from '@/api'
import { useCards } from '@/features/cards'
import { CardSettingsScreen } from '@/features/cards/screens'
import { useCardSendRecipients } from '@/features/send'
import { formatMoneyAmount } from '@/money'
import { reachesCent, useDisplayCurrency } from '@/money/main-currency'
import { useGoBack, useLeaveFlow, useRouteParams } from '@/navigation'

export default function CardSettingsRoute() {
  const router = useRouter()
  const goBack = useGoBack()
  const leaveFlow = useLeaveFlow()
  const { code, usdToDisplay } = useDisplayCurrency()
  const { id: cardId = '' } = useRouteParams()
  const [card] = useCardSendRecipients()
  const { data: collateral } = useCardCollateral()
  // Closing the last card concerns the shared collateral, so it has to wait until that is loaded;
  // with another card left it need not. The remaining money is named only for the last card, and
  // only from a cent upward.
  const hasAnother = useCards().some(({ id }) => id !== cardId)
  const money = usdToDisplay(card?.collateralBalance)
  // The page may carry a query: 'funds?flow=remove' for card 7 opens /card/7/funds?flow=remove.
  const open = (page: string) => () => router.push(`/card/${cardId}/${page}`)
  return (
    <CardSettingsScreen
      cardId={cardId}
      canClose={hasAnother || collateral !== undefined}
      lastMoney={!hasAnother && reachesCent(money) ? formatMoneyAmount(money, code) : undefined}
      onBack={goBack}
      onSpendingLimit={open('spending-limit')}
      onChangePin={open('change-pin')}
      onStatement={open('statement')}
      onRemoveFunds={open('funds?flow=remove')}
      onCardClosed={() => void leaveFlow('/')}
    />
  )
}
