import { useEffect, useRef, useState } from 'react'
import { refreshCards, useIssueCard, useMe } from '@/api'
import { cardFromApi } from '../card-model'
import { useCardPinStore } from '../card-pin-store'
import { cardDisplayName } from './card-display-name'
import { CARD_PREVIEW } from './card-preview'

/** However fast the answer, people see their card being made. */
const SHOWN_FOR_MS = 3800
/** After that nobody is kept waiting, even if no answer has come. */
const HELD_FOR_MS = 30_000

/** Orders a card as soon as the screen opens, and never again. */
export function useCardIssuing() {
  const { data: me } = useMe()
  const { mutateAsync: issue, data: issued, error } = useIssueCard()
  const hasOrdered = useRef(false)
  const hasBeenSeen = useElapsed(SHOWN_FOR_MS)
  const isFree = useElapsed(HELD_FOR_MS)

  useEffect(() => {
    if (hasOrdered.current) return
    hasOrdered.current = true
    const displayName = cardDisplayName(me)
    // A card that arrives after the screen has gone needs a PIN, too.
    issue({ type: 'virtual', ...(displayName && { displayName }) }).then(
      ({ id }) => useCardPinStore.getState().markPinPending(id),
      () => {},
    )
  }, [issue, me])

  // Whoever leaves before the answer is not offered a card that was made.
  useEffect(() => () => void refreshCards(), [])

  const phase = issued && hasBeenSeen ? ('ready' as const) : ('issuing' as const)
  return {
    phase,
    card: issued ? cardFromApi(issued) : CARD_PREVIEW,
    cardId: issued?.id,
    error,
    backBlocked: phase === 'issuing' && !isFree && !error,
  }
}

function useElapsed(ms: number): boolean {
  const [hasElapsed, setElapsed] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setElapsed(true), ms)
    return () => clearTimeout(timer)
  }, [ms])
  return hasElapsed
}
