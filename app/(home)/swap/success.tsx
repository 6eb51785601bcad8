/*
 * Shows the end of a swap as the session holds it, or goes back when there is none.
 */
import { useSwapSessionStore } from '@/features/swap'
import { SwapSuccessScreen } from '@/features/swap/screens'
import { useGoBack, useLeaveFlow, useOnceInFront } from '@/navigation'

export default function SwapSuccessRoute() {
  const goBack = useGoBack()
  const leaveFlow = useLeaveFlow()
  const { end } = useSwapSessionStore()
  useOnceInFront(!end, goBack)
  return end && <SwapSuccessScreen {...end} onDone={() => leaveFlow('/')} />
}
