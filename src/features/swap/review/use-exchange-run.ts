import { useReducer } from 'react'
import type { Page, ReadPasscode } from '@/features/payments'
import { useIsThere } from '@/ui/hooks'
import type { GasConsent } from '../network-fee'
import { runSwap } from '../run'
import { useSwapSessionStore, type SwapEnd, type SwapQuoteSnapshot } from '../session'
import { nextReviewPhase } from './review-phase'

const HELD_FOR_MS = 90000

/** Runs the exchange that people confirm. Whoever leaves does not stop it, and only hears no more of it. */
export function useExchangeRun(readPasscode: ReadPasscode, { reset, confirmUserPaysGas }: GasConsent, onSuccess: (end: SwapEnd) => void) {
  const [phase, tell] = useReducer(nextReviewPhase, { is: 'idle' })
  const isThere = useIsThere()

  const confirm = async (quote: SwapQuoteSnapshot) => {
    tell({ does: 'confirm' })
    reset()
    useSwapSessionStore.getState().setQuoteSnapshot(quote)
    const late = setTimeout(() => tell({ does: 'take long' }), HELD_FOR_MS)
    const heard: Omit<SwapEnd, 'outcome'> = {}
    const page: Page = { hear: (news) => void (heard.news = news), showEnd: (markTold) => void (heard.markTold = markTold) }
    try {
      const { outcome } = await runSwap(quote.request, readPasscode, (stage) => tell({ does: 'reach', stage }), confirmUserPaysGas, page)
      if (isThere.current) onSuccess({ outcome, ...heard })
    } catch (error) {
      tell({ does: 'fail', error, ...heard })
    } finally {
      clearTimeout(late)
    }
  }
  return { phase, confirm }
}
