import type { SwapQuote, SwapQuoteRequest, TokenOption } from '@/api'
import type { RunReport, TransferOutcome } from '@/features/payments'
import { personalStore } from '@/session'

/** One exchange as people have seen it when they went on. */
export type SwapQuoteSnapshot = {
  from: TokenOption
  to: TokenOption
  request: SwapQuoteRequest
  result: SwapQuote
}

/** How an exchange has ended. */
export type SwapEnd = RunReport & {
  /** As it was confirmed. */
  quote: SwapQuoteSnapshot
  outcome: TransferOutcome
  /** In whole tokens; while it is pending, the least that comes. */
  received: string
}

type SwapSession = {
  /** The `id` of the asset to give. */
  fromId: string | null
  toId: string | null
  /** As typed, with "." as the mark. */
  giveAmount: string
  /** What people chose to get last. It outlives the exchange, so that the next one begins with it. */
  lastToId: string | null
  quoteSnapshot: SwapQuoteSnapshot | null
  end: SwapEnd | null
}

type SwapSessionActions = {
  setFromId: (fromId: string | null) => void
  setToId: (toId: string | null) => void
  setGiveAmount: (giveAmount: string) => void
  setQuoteSnapshot: (quoteSnapshot: SwapQuoteSnapshot | null) => void
  setEnd: (end: SwapEnd) => void
  /** The amount stays, and counts in the other asset now. */
  flipAssets: () => void
  clear: () => void
}

const NOTHING = { fromId: null, toId: null, giveAmount: '', quoteSnapshot: null, end: null } satisfies Partial<SwapSession>

/** One exchange, from screen to screen. */
export const useSwapSessionStore = personalStore<SwapSession & SwapSessionActions>('swap session', {
  ...NOTHING,
  lastToId: null,
  setFromId: (fromId) => useSwapSessionStore.setState({ fromId }),
  setToId: (toId) => useSwapSessionStore.setState({ toId, lastToId: toId }),
  setGiveAmount: (giveAmount) => useSwapSessionStore.setState({ giveAmount }),
  setQuoteSnapshot: (quoteSnapshot) => useSwapSessionStore.setState({ quoteSnapshot }),
  setEnd: (end) => useSwapSessionStore.setState({ end }),
  flipAssets: () => useSwapSessionStore.setState(({ fromId, toId }) => ({ fromId: toId, toId: fromId })),
  clear: () => useSwapSessionStore.setState(NOTHING),
})
