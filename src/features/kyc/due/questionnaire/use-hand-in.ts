import { useRef } from 'react'
import { getKycStatus, SignedOutError, submitKycQuestionnaire } from '@/api'
import { lostAfter } from '@/platform/http'
import { walk, type KycQuestionnaire } from '../../requirement-tree'
import { KYC_READ_TAKES_MS } from '../../rhythm'
import { sendToCheck } from '../check'
import { useDueKycStore } from '../due-store'
import { givenAnswers, type Answers } from './answers'

/**
 * Gives `handIn(answers)`, which ends with those that the provider has taken. It takes them once, and refuses any others
 * for ever, also when only the news of it was lost: then what it still asks for tells.
 */
export function useHandIn(questionnaire: KycQuestionnaire | null) {
  const taken = useRef<Answers | null>(null)
  /** What was left when they were taken. Only a newer word of the provider asks for them again. */
  const leftThen = useRef<readonly unknown[] | null>(null)
  /** They were sent, and nobody knows whether they have arrived. */
  const doubtful = useRef<Answers | null>(null)

  const templateId = questionnaire?.templateId ?? ''
  const left = () => useDueKycStore.getState().requirements
  const isAsked = () => left() !== leftThen.current && [...walk(left())].some((node) => node.templateId === templateId)
  const clearDoubt = async () => {
    await lostAfter(KYC_READ_TAKES_MS, sendToCheck(getKycStatus))
    if (!isAsked()) taken.current = doubtful.current
    doubtful.current = null
  }

  return async (answers: Answers): Promise<Answers> => {
    if (doubtful.current) await clearDoubt()
    if (questionnaire && isAsked()) {
      doubtful.current = answers
      try {
        await sendToCheck(() => submitKycQuestionnaire({ templateId, answers: givenAnswers(questionnaire, answers) }))
        taken.current = answers
        leftThen.current = left()
        doubtful.current = null
      } catch (failure) {
        if (failure instanceof SignedOutError) throw failure
        await clearDoubt().catch(() => {})
        if (doubtful.current || isAsked()) throw failure
      }
    }
    return taken.current ?? answers
  }
}
