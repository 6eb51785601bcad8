import { useReducer, useState } from 'react'
import { putSwapPrice } from '@/api'
import type { Page, ReadPasscode } from '@/features/payments'
import { useIsThere } from '@/ui/hooks'
import type { GasConsent } from '../network-fee'
import { changedPrice, runSwap } from '../run'
import type { SwapEnd, SwapQuoteSnapshot } from '../session'
import { nextReviewPhase } from './review-phase'

const HELD_FOR_MS = 90000

/** Runs the exchange that people confirm. Whoever leaves does not stop it, and only hears no more of it. */
export function useExchangeRun(readPasscode: ReadPasscode, { reset, confirmUserPaysGas }: GasConsent, onSuccess: (end: SwapEnd) => void) {
  const [phase, tell] = useReducer(nextReviewPhase, { is: 'idle' })
  const [confirmed, setConfirmed] = useState<SwapQuoteSnapshot>()
  const isThere = useIsThere()

  const confirm = async (quote: SwapQuoteSnapshot) => {
    tell({ does: 'confirm' })
    reset()
    setConfirmed(quote)
    const late = setTimeout(() => tell({ does: 'take long' }), HELD_FOR_MS)
    const heard: Pick<SwapEnd, 'news' | 'markTold'> = {}
    const page: Page = { confirmed: quote.result, hear: (news) => void (heard.news = news), showEnd: (markTold) => void (heard.markTold = markTold) }
    try {
      const { outcome, toAmount, toAmountMin } = await runSwap(quote.request, readPasscode, (stage) => tell({ does: 'reach', stage }), confirmUserPaysGas, page)
      if (isThere.current) onSuccess({ quote, outcome, received: toAmount ?? toAmountMin, ...heard })
    } catch (error) {
      const price = changedPrice(error)
      if (price) await putSwapPrice(quote.request, quote.result, price)
      tell({ does: 'fail', error, ...heard })
    } finally {
      clearTimeout(late)
    }
  }
  return { phase, confirm, confirmed }
}
