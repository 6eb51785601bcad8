import { useSwapSessionStore } from '@/features/swap'
import { SwapSuccessScreen } from '@/features/swap/screens'
import { useGoBack, useLeaveFlow, useOnceInFront } from '@/navigation'

export default function SwapSuccessRoute() {
  const goBack = useGoBack()
  const leaveFlow = useLeaveFlow()
  const { quoteSnapshot: quote, outcome, news } = useSwapSessionStore()
  useOnceInFront(!quote, goBack)
  return quote && <SwapSuccessScreen quote={quote} pending={outcome === 'pending'} news={news} onDone={() => leaveFlow('/')} />
}
