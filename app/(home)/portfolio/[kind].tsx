import { useLocalSearchParams } from 'expo-router'
import { isPortfolioBreakdownKind, usePortfolioBreakdown } from '@/features/portfolio'
import { PortfolioBreakdownScreen } from '@/features/portfolio/screens'
import { normalizeRouteParam, useGoBack, useLeaveFlow, useOnceInFront } from '@/navigation'

export default function PortfolioBreakdownRoute() {
  const kind = normalizeRouteParam(useLocalSearchParams().kind)
  const isKind = isPortfolioBreakdownKind(kind)
  const data = usePortfolioBreakdown()
  const goBack = useGoBack()
  const leaveFlow = useLeaveFlow()
  useOnceInFront(!isKind, goBack)
  if (!isKind) return null
  return <PortfolioBreakdownScreen data={data} initialKind={kind} onBack={goBack} onClose={() => void leaveFlow('/')} />
}
