import type { RainKycStatus } from '@/api'
import { useKycStore } from './kyc-store'
import { keepRainStatus } from './read-status'
import { getFirstKycStep, type KycStep } from './steps'
import { isRefused } from './verdict'

/** Forgets the last run, and gives the step to open: the first, or the reasons of a refusal. */
export function beginKycCheck(status: RainKycStatus): KycStep {
  useKycStore.getState().clear()
  keepRainStatus(status)
  return isRefused(status) ? 'result' : getFirstKycStep()
}
