/*
 * Shows a card and sends its actions to their own pages. The screen gets only an initial card, so
 * its callbacks bring the id of the card they mean.
 */
import { useRouter } from 'expo-router'
import { CardDetailsScreen, useRouteCard } from '@/features/cards/screens'
import { addFundsAddress, useCardSendRecipients } from '@/features/send'
import { isPositive } from '@/money'
import { useGoBack } from '@/navigation'

export default function CardDetailsRoute() {
  const router = useRouter()
  const goBack = useGoBack()
  const card = useRouteCard()
  // Used twice: to choose the address for adding funds, and to offer a withdrawal only if the
  // first entry's collateral is positive. Any entry would do, as the collateral is shared.
  const recipients = useCardSendRecipients()
  if (!card) return null
  return (
    <CardDetailsScreen
      initialCardId={card.id}
      onClose={goBack}
      onAddCard={() => router.push('/open-card')}
      onSettings={(cardId) => router.push(`/card/${cardId}/settings`)}
      onTopUpFromBalance={(cardId) => router.push(addFundsAddress(cardId, recipients))}
      // The money lies behind all cards together.
      onWithdraw={isPositive(recipients[0]?.collateralBalance) ? (cardId) => router.push(`/card/${cardId}/funds?flow=remove`) : undefined}
      onSeeAllTransactions={(cardId) => router.push(`/card/${cardId}/transactions`)}
      onSetPin={(cardId) => router.push(`/card/${cardId}/set-pin`)}
    />
  )
}
