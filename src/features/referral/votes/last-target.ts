import { useState } from 'react'
import type { AdminVoteItem } from './vote-items'

/** While a drawer slides away it still says what it was about. */
export function useLastTarget(target: AdminVoteItem | null): AdminVoteItem | null {
  const [last, setLast] = useState(target)
  if (target && target !== last) setLast(target)
  return target ?? last
}
