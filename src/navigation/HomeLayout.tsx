import { usePortfolio } from '@/api'
import { TabGroupLayout } from './TabGroupLayout'

/** The balances load with the tabs and stay fresh, whichever screen is in front. */
export function HomeLayout() {
  usePortfolio()
  return <TabGroupLayout />
}
