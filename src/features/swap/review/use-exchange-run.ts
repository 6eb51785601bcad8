import { useReducer } from 'react'
import type { News, ReadPasscode, TransferOutcome } from '@/features/payments'
import { useIsThere } from '@/ui/hooks'
import type { GasConsent } from '../network-fee'
import { runSwap } from '../run'
import { useSwapSessionStore, type SwapQuoteSnapshot } from '../session'
import { nextReviewPhase } from './review-phase'

const HELD_FOR_MS = 90000

/** Runs the exchange that people confirm. Whoever leaves does not stop it, and only hears no more of it. */
export function useExchangeRun(readPasscode: ReadPasscode, { reset, confirmUserPaysGas }: GasConsent, onSuccess: (outcome: TransferOutcome, news?: News) => void) {
  const [phase, tell] = useReducer(nextReviewPhase, { is: 'idle' })
  const isThere = useIsThere()

  const confirm = async (quote: SwapQuoteSnapshot) => {
    tell({ does: 'confirm' })
    reset()
    useSwapSessionStore.getState().setQuoteSnapshot(quote)
    const late = setTimeout(() => tell({ does: 'take long' }), HELD_FOR_MS)
    const heard: { news?: News } = {}
    const page = { isWatched: () => isThere.current, hear: (news: News) => void (heard.news = news) }
    try {
      const { outcome } = await runSwap(quote.request, readPasscode, (stage) => tell({ does: 'reach', stage }), confirmUserPaysGas, page)
      if (isThere.current) onSuccess(outcome, heard.news)
    } catch (error) {
      tell({ does: 'fail', error, ...heard })
    } finally {
      clearTimeout(late)
    }
  }
  return { phase, confirm }
}
