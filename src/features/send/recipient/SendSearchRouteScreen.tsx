import { useRouter } from 'expo-router'
import { getRecipientFiltersForContext, RecipientSearchScreen, resolveSendRecipientContext, type SendFlow, type SendRecipient } from '@/features/recipients'
import { useGoBack, useRouteParams } from '@/navigation'
import { useSinglePress } from '@/ui'
import { useSendSessionStore } from '../session'
import { useSendSource } from './use-send-source'

/** A pay link may bring another text while the page is open, which begins a new search. */
export function SendSearchRouteScreen() {
  const router = useRouter()
  const { q: query = '' } = useRouteParams()
  const context = resolveSendRecipientContext({ sendSource: useSendSource() })
  const select = useSinglePress((recipient: SendRecipient, flow: SendFlow) => {
    useSendSessionStore.getState().setSendContext(recipient, flow)
    // Back leads to where the search was opened.
    router.replace('/send/amount')
  })
  return (
    <RecipientSearchScreen key={query} initialQuery={query} availableFilters={getRecipientFiltersForContext(context)} onClose={useGoBack()} onRecipientSelect={select} />
  )
}
