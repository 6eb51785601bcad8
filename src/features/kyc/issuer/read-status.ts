import { getRainKycStatus, KYC_STATUS_QUERY_KEY, type RainKycStatus } from '@/api'
import { queryClient } from '@/api/query-client'
import { currentSession } from '@/api/session-counter'
import { useKycStore } from './kyc-store'
import { resolveKycVerdict } from './verdict'

/** Keeps what the issuer has decided for the steps that follow. */
export const keepRainStatus = (status: RainKycStatus): void =>
  useKycStore.getState().set({ verdict: resolveKycVerdict(status), applicationReason: status.applicationReason ?? null })

/** Always asks. Where the way forks, an old answer would send people wrong. */
export async function readRainStatus(): Promise<RainKycStatus> {
  const session = currentSession()
  const status = await queryClient.fetchQuery({ queryKey: KYC_STATUS_QUERY_KEY, queryFn: getRainKycStatus, staleTime: 0, retry: false })
  if (session === currentSession()) keepRainStatus(status)
  return status
}
