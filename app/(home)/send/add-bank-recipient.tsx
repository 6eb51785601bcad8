/*
 * Collects the details of a bank recipient. With mode=save it shows the saving screen and no send
 * is begun; otherwise the draft is turned into a recipient for the send session and the amount
 * page follows.
 */
import { useRouter } from 'expo-router'
import { draftToRecipientFromAddBank } from '@/features/recipients/bank'
import { AddBankRecipientScreen, SaveBankRecipientScreen } from '@/features/recipients/screens'
import { useSendSessionStore } from '@/features/send'
import { useGoBack, useRouteParams } from '@/navigation'

export default function SendAddBankRecipientRoute() {
  const router = useRouter()
  const goBack = useGoBack()
  const setSendContext = useSendSessionStore((session) => session.setSendContext)
  const { mode } = useRouteParams()
  if (mode === 'save') return <SaveBankRecipientScreen onBack={goBack} />
  return (
    <AddBankRecipientScreen
      onBack={goBack}
      onContinue={(draft) => {
        // Stored before the push, so the session already holds the recipient when the next page
        // opens.
        setSendContext(draftToRecipientFromAddBank(draft), 'bankAccount')
        router.push('/send/amount')
      }}
    />
  )
}
