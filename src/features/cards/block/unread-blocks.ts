import { create } from 'zustand'
import { persist } from 'zustand/middleware'
import type { Explanation } from '@/failures'
import { persistedIn } from '@/platform/persisted-in'
import { secureStorage } from '@/platform/secure-texts'

/** `wasReadInDoubt`: its owner has read that nobody can tell yet. */
type BlockEnd = { why?: Explanation; wasReadInDoubt?: boolean }

/** A card that was to be blocked or unblocked, until its owner knows what has come of it. */
export type UnreadBlock = {
  userId?: string
  cardId: string
  /** What its owner has pressed for. */
  locked: boolean
  /** Absent while the answer may still come. */
  end?: BlockEnd
}

/** Outlasts the app, which the phone may close in a pocket before the answer has come, and a sign-out: the card still pays. */
export const useUnreadBlocks = create<{ blocks: UnreadBlock[] }>()(
  persist(
    (): { blocks: UnreadBlock[] } => ({ blocks: [] }),
    persistedIn(secureStorage, 'unread-blocks', {
      keep: ({ blocks }) => ({ blocks: blocks.map(({ end: _, ...block }) => block) }),
      join: (kept, { blocks }) => ({ blocks: [...(kept?.blocks ?? []).map((left) => ({ ...left, end: {} })), ...blocks] }),
    }),
  ),
)

/** Whoever changes their mind about a card waits for the last answer alone. */
export function noteBlock(block: UnreadBlock): void {
  useUnreadBlocks.setState(({ blocks }) => ({ blocks: [...blocks.filter(({ cardId }) => cardId !== block.cardId), block] }))
}

export function forgetBlock(block: UnreadBlock): void {
  useUnreadBlocks.setState(({ blocks }) => ({ blocks: blocks.filter((one) => one !== block) }))
}

export function endBlock(block: UnreadBlock, end: BlockEnd): void {
  useUnreadBlocks.setState(({ blocks }) => ({ blocks: blocks.map((one) => (one === block ? { ...one, end } : one)) }))
}
