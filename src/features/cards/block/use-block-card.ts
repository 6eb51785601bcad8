/*
 * Sends a card's new lock state to the backend and keeps the unread blocks in step: noted before
 * the request, forgotten on success, ended with a reason on failure.
 */
import { useUpdateCard } from '@/api'
import { explainPaymentError, type Explanation } from '@/failures'
import { dynamicClient } from '@/wallet'
import { readCardLimitReached } from '../issue-failure'
import { endBlock, forgetBlock, noteBlock, type UnreadBlock } from './unread-blocks'

function explain(error: unknown): Explanation {
  const limit = readCardLimitReached(error)
  return limit ? { key: 'cards.errors.cardLimitReached', options: { count: limit.cardLimit } } : explainPaymentError(error)
}

/** Blocks a card or unblocks it. Tells whether that went well; if not, `BlockAlert` tells its owner. */
export function useBlockCard() {
  const { mutateAsync: update, isPending } = useUpdateCard()
  const setLocked = async (cardId: string, locked: boolean): Promise<boolean> => {
    // The store finds entries by identity, so this same object goes to all three calls. If a newer
    // request has replaced it, a late answer changes nothing.
    const block: UnreadBlock = { userId: dynamicClient.auth.authenticatedUser?.userId, cardId, locked }
    noteBlock(block)
    try {
      await update({ cardId, dto: { status: locked ? 'locked' : 'active' } })
      forgetBlock(block)
      return true
    } catch (error) {
      endBlock(block, { why: explain(error) })
      return false
    }
  }
  return { setLocked, isPending }
}
