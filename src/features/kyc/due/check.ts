import { completeKyc, getKycStatus, SignedOutError, startKyc, type DueKycStatus } from '@/api'
import { useDueKycStore } from './due-store'

/** Calls the provider. Once somebody has chosen another country, the answer is about another check, and not kept. */
export async function askProvider<Answer>(request: () => Promise<Answer>, keep: (answer: Answer) => void): Promise<Answer> {
  const { country } = useDueKycStore.getState()
  const answer = await request()
  if (country === useDueKycStore.getState().country) keep(answer)
  return answer
}

/** Hands something in. What the provider asks for next steers the steps that follow. */
export const sendToCheck = (request: () => Promise<DueKycStatus>, onTaken = () => {}): Promise<DueKycStatus> =>
  askProvider(request, (answer) => {
    useDueKycStore.getState().applySubmission(answer)
    onTaken()
  })

/** The request may have been carried out, and its answer lost. A second one would be refused for ever. */
const isHandedIn = (): Promise<boolean> =>
  getKycStatus().then(
    ({ status }) => status === 'pending' || status === 'approved',
    () => false,
  )

/** The end: all that was handed in goes to be looked at. */
export async function completeCheck(): Promise<void> {
  try {
    await sendToCheck(completeKyc)
  } catch (error) {
    if (error instanceof SignedOutError || !(await isHandedIn())) throw error
  }
}

const hasNothingToAsk = ({ status, requirements }: DueKycStatus): boolean => status === 'approved' || !requirements?.length

/** Starts the check at the provider, once for each country. Null: it was started before. */
export async function startCheck(): Promise<DueKycStatus | null> {
  const { tos, applySubmission, set } = useDueKycStore.getState()
  if (tos) return null
  return askProvider(startKyc, (answer) => {
    if (hasNothingToAsk(answer)) return
    applySubmission(answer)
    set({ tos: answer.tos ?? { status: 'pending' } })
  })
}

/** `done`: nothing is left to be handed in. `isInReview`: it has gone to be looked at just now. */
export type DueKycSession = { done: boolean; isInReview?: boolean }

/** Starts the check, or ends one that lacks nothing but its end, which once failed. */
export async function ensureDueKycSession(): Promise<DueKycSession> {
  const answer = await startCheck()
  if (!answer || !hasNothingToAsk(answer)) return { done: false }
  if (answer.status !== 'not_started' || answer.tos?.status !== 'accepted') return { done: true }
  await completeCheck()
  return { done: true, isInReview: true }
}
