import { startKyc, type DueKycStatus } from '@/api'
import { currentSession } from '@/api/session-counter'
import { useDueKycStore } from './due-store'

/** Ask for it before a call: once somebody has signed out or chosen another country, the answer is about another check. */
function sameCheck(): () => boolean {
  const session = currentSession()
  const { country } = useDueKycStore.getState()
  return () => session === currentSession() && country === useDueKycStore.getState().country
}

/** Hands something in. What the provider asks for next steers the steps that follow. */
export async function sendToCheck(request: () => Promise<DueKycStatus>): Promise<DueKycStatus> {
  const isSame = sameCheck()
  const answer = await request()
  if (isSame()) useDueKycStore.getState().applySubmission(answer)
  return answer
}

/** Starts the check at the provider, once for each country. `done`: nothing is left to be handed in. */
export async function ensureDueKycSession(): Promise<{ done: boolean }> {
  if (useDueKycStore.getState().tos) return { done: false }
  const isSame = sameCheck()
  const answer = await startKyc()
  if (answer.status === 'approved' || !answer.requirements?.length) return { done: true }
  if (isSame()) {
    const { applySubmission, set } = useDueKycStore.getState()
    applySubmission(answer)
    set({ tos: answer.tos ?? { status: 'pending' } })
  }
  return { done: false }
}
