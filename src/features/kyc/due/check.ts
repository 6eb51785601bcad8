import { startKyc, type DueKycStatus } from '@/api'
import { currentSession } from '@/api/session-counter'
import { useDueKycStore } from './due-store'

/** Calls the provider. Once somebody has signed out or chosen another country, the answer is about another check, and not kept. */
export async function askProvider<Answer>(request: () => Promise<Answer>, keep: (answer: Answer) => void): Promise<Answer> {
  const session = currentSession()
  const { country } = useDueKycStore.getState()
  const answer = await request()
  if (session === currentSession() && country === useDueKycStore.getState().country) keep(answer)
  return answer
}

/** Hands something in. What the provider asks for next steers the steps that follow. */
export const sendToCheck = (request: () => Promise<DueKycStatus>, onTaken = () => {}): Promise<DueKycStatus> =>
  askProvider(request, (answer) => {
    useDueKycStore.getState().applySubmission(answer)
    onTaken()
  })

const hasNothingToAsk = ({ status, requirements }: DueKycStatus): boolean => status === 'approved' || !requirements?.length

/** Starts the check at the provider, once for each country. `done`: nothing is left to be handed in. */
export async function ensureDueKycSession(): Promise<{ done: boolean }> {
  const { tos, applySubmission, set } = useDueKycStore.getState()
  if (tos) return { done: false }
  const answer = await askProvider(startKyc, (answer) => {
    if (hasNothingToAsk(answer)) return
    applySubmission(answer)
    set({ tos: answer.tos ?? { status: 'pending' } })
  })
  return { done: hasNothingToAsk(answer) }
}
