import { useMemo, useState } from 'react'
import { resolveFiatGateReason, useFiatChannels, useLastingFailure, useVirtualAccounts, type VirtualAccount } from '@/api'
import { accountChoice, type AccountChoice } from './account-choice'

type ChoiceState = { is: 'loading' } | { is: 'failed'; retry: () => Promise<unknown> } | { is: 'ready'; choice: AccountChoice; choose: (currency: string) => void }

const NONE: VirtualAccount[] = []

export function useAccountChoice(initialCurrency: string): ChoiceState {
  const [chosen, choose] = useState(initialCurrency)
  const channelList = useFiatChannels()
  const accountList = useVirtualAccounts()
  const channels = useLastingFailure('channels', channelList)
  const accounts = useLastingFailure('accounts', accountList)
  // Whoever has not been checked yet has no accounts.
  const own = accounts.data ?? (resolveFiatGateReason(accounts.error) ? NONE : undefined)
  const choice = useMemo(() => (channels.data && own ? accountChoice(channels.data, own, chosen) : undefined), [channels.data, own, chosen])

  if (choice) return { is: 'ready', choice, choose }
  const isAnswered = (channels.data || channels.error) && (own || accounts.error)
  if (!isAnswered) return { is: 'loading' }
  return { is: 'failed', retry: () => Promise.all([channelList.refetch(), accountList.refetch()]) }
}
