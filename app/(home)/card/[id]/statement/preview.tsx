/*
 * Previews the statement for the period in the address.
 */
import { useCard } from '@/features/cards'
import { parsePeriodParams, StatementPreviewScreen } from '@/features/cards/screens'
import { useGoBack, useOnceInFront, useRouteParams } from '@/navigation'

export default function CardStatementPreviewRoute() {
  const { id, from, to } = useRouteParams()
  const goBack = useGoBack()
  const { card, ready } = useCard(id)
  const period = parsePeriodParams(from, to)
  // An unreadable period leads back at once, a missing card only when the cards are ready.
  useOnceInFront((ready && !card) || !period, goBack)
  return card && period ? <StatementPreviewScreen period={period} onBack={goBack} /> : null
}
