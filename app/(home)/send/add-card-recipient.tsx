/*
 * Collects a card recipient for a send. The recipient goes into the send session under the 'card'
 * flow before the amount page is pushed, so it is there when that page opens.
 */
import { useRouter } from 'expo-router'
import { AddCardRecipientScreen } from '@/features/recipients/screens'
import { useSendSessionStore } from '@/features/send'
import { useGoBack } from '@/navigation'

export default function SendAddCardRecipientRoute() {
  const router = useRouter()
  const setSendContext = useSendSessionStore((session) => session.setSendContext)
  return (
    <AddCardRecipientScreen
      onBack={useGoBack()}
      onContinue={(recipient) => {
        setSendContext(recipient, 'card')
        router.push('/send/amount')
      }}
    />
  )
}
