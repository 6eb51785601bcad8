/*
 * Takes the amount for a swap and pushes the review.
 */
import { useRouter } from 'expo-router'
import { useEffect } from 'react'
import { useSwapSessionStore } from '@/features/swap'
import { SwapAmountScreen } from '@/features/swap/screens'
import { useGoBack } from '@/navigation'

export default function SwapAmountRoute() {
  const router = useRouter()
  const goBack = useGoBack()
  // Does nothing on mounting; the cleanup empties the swap session when this page unmounts.
  useEffect(() => () => useSwapSessionStore.getState().clear(), [])
  return <SwapAmountScreen onBack={goBack} onReview={() => router.push('/swap/review')} />
}
