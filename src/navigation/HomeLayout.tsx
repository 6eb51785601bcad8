import { usePortfolio } from '@/api'
import { TabGroupLayout } from './TabGroupLayout'

/** Stands by itself: each poll draws whoever asks for the balances, and must not draw the whole stack. */
function FreshBalances() {
  usePortfolio()
  return null
}

/** The balances load with the tabs and stay fresh, whichever screen is in front. */
export const HomeLayout = () => (
  <>
    <FreshBalances />
    <TabGroupLayout />
  </>
)
