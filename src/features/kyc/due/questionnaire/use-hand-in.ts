import { useRef } from 'react'
import { getKycStatus, submitKycQuestionnaire } from '@/api'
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
  /** They were sent, and nobody knows whether they have arrived. */
  const doubtful = useRef<Answers | null>(null)

  const templateId = questionnaire?.templateId ?? ''
  const isAsked = () => [...walk(useDueKycStore.getState().requirements)].some((node) => node.templateId === templateId)
  const clearDoubt = async () => {
    await lostAfter(KYC_READ_TAKES_MS, sendToCheck(getKycStatus))
    if (!isAsked()) taken.current = doubtful.current
    doubtful.current = null
  }

  return async (answers: Answers): Promise<Answers> => {
    if (doubtful.current) await clearDoubt()
    if (questionnaire && !taken.current && isAsked()) {
      doubtful.current = answers
      try {
        await sendToCheck(() => submitKycQuestionnaire({ templateId, answers: givenAnswers(questionnaire, answers) }))
        taken.current = answers
        doubtful.current = null
      } catch (failure) {
        await clearDoubt().catch(() => {})
        if (!taken.current) throw failure
      }
    }
    return taken.current ?? answers
  }
}
