/*
 * Builds the application from the stored answers, sends it, and turns the outcome into a place to
 * go. An accepted one updates the cached status and the stored verdict and yields the next step,
 * while a refusal that names known forms is stored as missingSteps and returned as a list. The
 * hook wraps this in the submit of useKycStep and hands the outcome to the caller's callbacks.
 */
import { createRainApplication, KYC_STATUS_QUERY_KEY, type RainKycStatus } from '@/api'
import { lateWrite } from '@/api/query-client'
import { useKycStep } from '../use-kyc-step'
import { buildStartCardApplicationDto } from './application'
import { useKycStore } from './kyc-store'
import { missingKycSteps } from './missing-steps'
import { keepRainStatus } from './read-status'
import type { KycStep } from './steps'
import { resolveKycEntry } from './verdict'

type Submitted = { kind: 'done'; entry: KycStep } | { kind: 'missing'; steps: KycStep[] }

/** Where the answer leads. */
export type KycSubmission = { onDone: (entry: KycStep) => void; onMissing: (steps: KycStep[]) => void }

/** Sends all that has been answered. The issuer may take it, or name the forms that it lacks. */
export async function submitKycApplication(): Promise<Submitted> {
  const write = lateWrite()
  const keep = (missingSteps: KycStep[], status?: RainKycStatus) => {
    useKycStore.getState().set({ missingSteps })
    if (status) keepRainStatus(status)
  }
  try {
    const status = await createRainApplication(buildStartCardApplicationDto(useKycStore.getState()))
    write(KYC_STATUS_QUERY_KEY, status)
    // The empty list wipes what an earlier refusal had asked for.
    keep([], status)
    return { kind: 'done', entry: resolveKycEntry(status) }
  } catch (error) {
    const steps = missingKycSteps(error)
    // An error that names no known form goes on to the caller, since an empty list would open
    // nothing.
    if (steps.length === 0) throw error
    keep(steps)
    return { kind: 'missing', steps }
  }
}

/** For a step whose Continue sends the application. */
export function useKycApplicationSubmit() {
  const { submit, ...step } = useKycStep()
  return {
    ...step,
    submit: ({ onDone, onMissing }: KycSubmission) => {
      // Filled in once the answer is there and called by the second argument of submit, so sending
      // and moving on stay separate.
      let lead = () => {}
      const send = async () => {
        const answer = await submitKycApplication()
        lead = () => (answer.kind === 'done' ? onDone(answer.entry) : onMissing(answer.steps))
      }
      return submit(send, () => lead())
    },
  }
}
