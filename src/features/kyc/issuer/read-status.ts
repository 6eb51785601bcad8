import { readRainKycStatus, type RainKycStatus } from '@/api'
import { currentSession } from '@/api/session-counter'
import { useKycStore } from './kyc-store'
import { resolveKycVerdict } from './verdict'

/** Keeps what the issuer has decided for the steps that follow. */
export const keepRainStatus = (status: RainKycStatus): void =>
  useKycStore.getState().set({ verdict: resolveKycVerdict(status), applicationReason: status.applicationReason ?? null })

export async function readRainStatus(): Promise<RainKycStatus> {
  const session = currentSession()
  const status = await readRainKycStatus()
  if (session === currentSession()) keepRainStatus(status)
  return status
}
