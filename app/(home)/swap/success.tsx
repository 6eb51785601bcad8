import { useFocusEffect } from 'expo-router'
import { useCallback } from 'react'
import { useSwapSessionStore } from '@/features/swap'
import { SwapSuccessScreen } from '@/features/swap/screens'
import { useGoBack, useLeaveFlow } from '@/navigation'

export default function SwapSuccessRoute() {
  const goBack = useGoBack()
  const leaveFlow = useLeaveFlow()
  const { quoteSnapshot: quote, outcome } = useSwapSessionStore()
  useFocusEffect(useCallback(() => void (quote ?? goBack()), [quote, goBack]))
  return quote && <SwapSuccessScreen quote={quote} pending={outcome === 'pending'} onDone={() => leaveFlow('/')} />
}
