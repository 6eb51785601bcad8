import { useLocalSearchParams } from 'expo-router'
import { useCard } from '@/features/cards'
import { parsePeriodParams, StatementPreviewScreen } from '@/features/cards/screens'
import { normalizeRouteParam, useGoBack, useOnceInFront } from '@/navigation'

export default function CardStatementPreviewRoute() {
  const params = useLocalSearchParams()
  const goBack = useGoBack()
  const { card, ready } = useCard(normalizeRouteParam(params.id))
  const period = parsePeriodParams(normalizeRouteParam(params.from), normalizeRouteParam(params.to))
  useOnceInFront((ready && !card) || !period, goBack)
  return card && period ? <StatementPreviewScreen period={period} onBack={goBack} /> : null
}
