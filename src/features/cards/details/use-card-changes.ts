/*
 * Offers the two changes a person can make to a card, blocking and activating.
 */
import { useActivateCard } from '@/api'
import { playOutcome } from '@/platform/haptics'
import { useBlockCard } from '../block/use-block-card'
import type { CardModel } from '../card-model'

export function useCardChanges(showError: (error: unknown) => void) {
  const { setLocked } = useBlockCard()
  const { mutateAsync: activate, isPending: isActivating } = useActivateCard()
  return {
    isActivating,
    toggleBlock: ({ id, locked }: CardModel) => {
      playOutcome('success')
      void setLocked(id, !locked)
    },
    // `isActivating` is one flag for all cards: while one activation is pending, a press for
    // another card does nothing.
    activate: ({ id, last4 }: CardModel) => {
      if (!isActivating) activate({ cardId: id, last4 }).catch(showError)
    },
  }
}
