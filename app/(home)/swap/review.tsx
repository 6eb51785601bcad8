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
  const { quoteSnapshot: quote, setOutcome } = useSwapSessionStore()
  useOnceInFront(!quote, goBack)
  return (
    quote && (
      <SwapReviewScreen
        quote={quote}
        resolvePasscode={resolveSwapPasscode}
        onBack={goBack}
        onSuccess={(outcome, news) => {
          setOutcome(outcome, news)
          router.push('/swap/success')
        }}
        onAbandon={() => leaveFlow('/')}
      />
    )
  )
}
