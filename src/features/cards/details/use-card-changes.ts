import { useActivateCard, useUpdateCard } from '@/api'
import { useTranslation } from '@/i18n'
import { playOutcome } from '@/platform/haptics'
import type { CardModel } from '../card-model'
import { readCardLimitReached } from '../issue-failure'

type Says = { showError: (error: unknown) => void; showMessage: (message: string) => void }

/** Each call has its own end: a later one does not silence the failure of an earlier. */
export function useCardChanges({ showError, showMessage }: Says) {
  const { t } = useTranslation()
  const { mutateAsync: update } = useUpdateCard()
  const { mutateAsync: activate, isPending: isActivating } = useActivateCard()
  return {
    isActivating,
    toggleBlock: ({ id, locked }: CardModel) => {
      playOutcome('success')
      update({ cardId: id, dto: { status: locked ? 'active' : 'locked' } }).catch((error) => {
        const limit = readCardLimitReached(error)
        if (limit) showMessage(t('cards.errors.cardLimitReached', { count: limit.cardLimit }))
        else showError(error)
      })
    },
    activate: ({ id, last4 }: CardModel) => {
      if (!isActivating) activate({ cardId: id, last4 }).catch(showError)
    },
  }
}
