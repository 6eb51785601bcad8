/*
 * Shows the portfolio; pressing an asset opens the breakdown for its kind, as in /portfolio/
 * followed by the kind.
 */
import { useRouter } from 'expo-router'
import { usePortfolioData } from '@/features/portfolio'
import { PortfolioScreen } from '@/features/portfolio/screens'
import { useGoBack } from '@/navigation'

export default function PortfolioRoute() {
  const router = useRouter()
  return <PortfolioScreen {...usePortfolioData()} onClose={useGoBack()} onAssetPress={(kind) => router.push(`/portfolio/${kind}`)} />
}
