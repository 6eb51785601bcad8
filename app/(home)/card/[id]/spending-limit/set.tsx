/*
 * Sets a card's spending limit for a period of 30 days.
 */
import { useUpdateCard } from '@/api'
import { SetSpendingLimitScreen, useRouteCard } from '@/features/cards/screens'
import { showError } from '@/failures'
import { useGoBack } from '@/navigation'

export default function SetSpendingLimitRoute() {
  const goBack = useGoBack()
  const card = useRouteCard()
  const { mutateAsync: update } = useUpdateCard()
  if (!card) return null
  // Goes back without waiting for the answer; a failure is still caught and shown after this page
  // has gone.
  const setLimit = (limitAmount: number) => {
    update({ cardId: card.id, dto: { limitAmount, limitFrequency: 'per30DayPeriod' } }).catch(showError)
    goBack()
  }
  return <SetSpendingLimitScreen card={card} onBack={goBack} onSubmit={setLimit} />
}
