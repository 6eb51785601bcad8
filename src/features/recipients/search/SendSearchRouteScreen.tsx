import { useRouter } from 'expo-router'
import { useSendSessionStore } from '@/features/send/session'
import { useGoBack, useRouteParams } from '@/navigation'
import { useSinglePress } from '@/ui'
import { getRecipientFiltersForContext, resolveSendRecipientContext } from '../filters'
import type { SendFlow, SendRecipient } from '../recipient'
import { useSendSource } from '../use-send-source'
import { RecipientSearchScreen } from './RecipientSearchScreen'

/** A pay link may bring another text while the page is open, which begins a new search. */
export function SendSearchRouteScreen() {
  const router = useRouter()
  const { q: query = '' } = useRouteParams()
  const context = resolveSendRecipientContext({ sendSource: useSendSource() })
  const select = useSinglePress((recipient: SendRecipient, flow: SendFlow | undefined) => {
    useSendSessionStore.getState().setSendContext(recipient, flow)
    // Back leads to where the search was opened.
    router.replace('/send/amount')
  })
  return (
    <RecipientSearchScreen key={query} initialQuery={query} availableFilters={getRecipientFiltersForContext(context)} onClose={useGoBack()} onRecipientSelect={select} />
  )
}
