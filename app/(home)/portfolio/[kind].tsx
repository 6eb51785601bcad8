import { useLocalSearchParams } from 'expo-router'
import { useEffect } from 'react'
import { isPortfolioBreakdownKind, usePortfolioBreakdown } from '@/features/portfolio'
import { PortfolioBreakdownScreen } from '@/features/portfolio/screens'
import { normalizeRouteParam, useGoBack, useLeaveFlow } from '@/navigation'

export default function PortfolioBreakdownRoute() {
  const kind = normalizeRouteParam(useLocalSearchParams().kind)
  const isKind = isPortfolioBreakdownKind(kind)
  const data = usePortfolioBreakdown()
  const goBack = useGoBack()
  const leaveFlow = useLeaveFlow()
  useEffect(() => {
    if (!isKind) goBack()
  }, [isKind, goBack])
  if (!isKind) return null
  return <PortfolioBreakdownScreen data={data} initialKind={kind} onBack={goBack} onClose={() => void leaveFlow('/')} />
}
