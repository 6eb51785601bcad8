import { useSwapSessionStore } from '@/features/swap'
import { SwapSuccessScreen } from '@/features/swap/screens'
import { useGoBack, useLeaveFlow, useOnceInFront } from '@/navigation'

export default function SwapSuccessRoute() {
  const goBack = useGoBack()
  const leaveFlow = useLeaveFlow()
  const { quoteSnapshot: quote, end } = useSwapSessionStore()
  useOnceInFront(!quote || !end, goBack)
  return quote && end && <SwapSuccessScreen quote={quote} end={end} onDone={() => leaveFlow('/')} />
}
