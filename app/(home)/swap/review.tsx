import { useRouter } from 'expo-router'
import { useSwapSessionStore } from '@/features/swap'
import { SwapReviewScreen } from '@/features/swap/screens'
import { useGoBack, useLeaveFlow, useOnceInFront } from '@/navigation'
import { getPasscodeLocally } from '@/session'

const resolveSwapPasscode = () => getPasscodeLocally('send-signing')

export default function SwapReviewRoute() {
  const router = useRouter()
  const goBack = useGoBack()
  const leaveFlow = useLeaveFlow()
  const { quoteSnapshot: quote, end, setEnd } = useSwapSessionStore()
  useOnceInFront(!quote, goBack)
  useOnceInFront(end !== null, () => router.push('/swap/success'))
  return quote && <SwapReviewScreen quote={quote} resolvePasscode={resolveSwapPasscode} onBack={goBack} onSuccess={setEnd} onAbandon={() => leaveFlow('/')} />
}
