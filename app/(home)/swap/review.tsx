import { useFocusEffect, useRouter } from 'expo-router'
import { useCallback } from 'react'
import { useSwapSessionStore } from '@/features/swap'
import { SwapReviewScreen } from '@/features/swap/screens'
import { useGoBack, useLeaveFlow } from '@/navigation'
import { getPasscodeLocally } from '@/session'

const resolveSwapPasscode = () => getPasscodeLocally('send-signing')

export default function SwapReviewRoute() {
  const router = useRouter()
  const goBack = useGoBack()
  const leaveFlow = useLeaveFlow()
  const { quoteSnapshot: quote, setOutcome } = useSwapSessionStore()
  useFocusEffect(useCallback(() => void (quote ?? goBack()), [quote, goBack]))
  return (
    quote && (
      <SwapReviewScreen
        quote={quote}
        resolvePasscode={resolveSwapPasscode}
        onBack={goBack}
        onSuccess={(outcome) => {
          setOutcome(outcome)
          router.push('/swap/success')
        }}
        onAbandon={() => leaveFlow('/')}
      />
    )
  )
}
