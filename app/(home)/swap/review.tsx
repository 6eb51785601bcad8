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
  const { quoteSnapshot: quote, setEnd } = useSwapSessionStore()
  useOnceInFront(!quote, goBack)
  return (
    quote && (
      <SwapReviewScreen
        quote={quote}
        resolvePasscode={resolveSwapPasscode}
        onBack={goBack}
        onSuccess={(end) => {
          setEnd(end)
          router.push('/swap/success')
        }}
        onAbandon={() => leaveFlow('/')}
      />
    )
  )
}
