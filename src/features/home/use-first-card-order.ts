import { useIsFocused, useRouter } from 'expo-router'
import { useEffect } from 'react'
import { useCardsQuery } from '@/api'
import { newOrderAddress, useCards } from '@/features/cards'
import { consumeIssueCardOnHome } from '@/session'

/** An approved identity check leaves a mark, with which home opens the issuing of a first card, once. */
export function useFirstCardOrder(): void {
  const router = useRouter()
  const isFocused = useIsFocused()
  // Issuing orders a card at once. After a failure nobody knows whether there is one already.
  const { isSuccess } = useCardsQuery()
  const hasCard = useCards().length > 0
  useEffect(() => {
    if (isFocused && isSuccess && consumeIssueCardOnHome(hasCard)) router.push(newOrderAddress())
  }, [isFocused, isSuccess, hasCard, router])
}
