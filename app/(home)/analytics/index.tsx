/*
 * Feeds the analytics screen with its assets and closes it by going back.
 */
import { useAnalyticsAssets } from '@/features/analytics'
import { AnalyticsScreen } from '@/features/analytics/screens'
import { useGoBack } from '@/navigation'

export default function AnalyticsRoute() {
  return <AnalyticsScreen assets={useAnalyticsAssets()} onClose={useGoBack()} />
}
