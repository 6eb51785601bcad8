import { resolveFiatGateReason, useFiatChannels, useLastingFailure, useVirtualAccounts, type VirtualAccount } from '@/api'

const NONE: VirtualAccount[] = []

/** What has to be known before an account is offered. Whoever has not been checked yet has none; a list that cannot be read may hold any. */
export function useBankRecords() {
  const channelList = useFiatChannels()
  const accountList = useVirtualAccounts()
  const channels = useLastingFailure('channels', channelList)
  const accounts = useLastingFailure('accounts', accountList)
  const own = accounts.data ?? (resolveFiatGateReason(accounts.error) ? NONE : undefined)
  return {
    channels: channels.data,
    accounts: own,
    error: own ? channels.error : accounts.error,
    isLoading: !(channels.data || channels.error) || !(own || accounts.error),
    retry: () => Promise.all([channelList.refetch(), accountList.refetch()]),
  }
}
