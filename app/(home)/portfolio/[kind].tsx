/*
 * Shows the portfolio's breakdown, starting with the kind in the address. Back returns one page,
 * while closing leaves for home.
 */
import { isPortfolioBreakdownKind, usePortfolioBreakdown } from '@/features/portfolio'
import { PortfolioBreakdownScreen } from '@/features/portfolio/screens'
import { useGoBack, useLeaveFlow, useOnceInFront, useRouteParams } from '@/navigation'

export default function PortfolioBreakdownRoute() {
  const { kind } = useRouteParams()
  const isKind = isPortfolioBreakdownKind(kind)
  const breakdown = usePortfolioBreakdown()
  const goBack = useGoBack()
  const leaveFlow = useLeaveFlow()
  // An unknown kind leads back. The hook has to stand before the early return to run in every
  // render.
  useOnceInFront(!isKind, goBack)
  if (!isKind) return null
  return <PortfolioBreakdownScreen {...breakdown} initialKind={kind} onBack={goBack} onClose={() => void leaveFlow('/')} />
}
