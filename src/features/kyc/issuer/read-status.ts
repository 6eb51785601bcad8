import { readRainKycStatus, type RainKycStatus } from '@/api'
import { useKycStore } from './kyc-store'
import { resolveKycVerdict } from './verdict'

/** Keeps what the issuer has decided for the steps that follow. */
export const keepRainStatus = (status: RainKycStatus): void =>
  useKycStore.getState().set({ verdict: resolveKycVerdict(status), applicationReason: status.applicationReason ?? null })

export async function readRainStatus(): Promise<RainKycStatus> {
  const status = await readRainKycStatus()
  keepRainStatus(status)
  return status
}
