import { useState } from 'react'
import type { TokenOption } from '@/api'
import type { TransferOutcome } from '@/features/payments'
import { changedPrice } from '@/features/swap'
import { repriced, type SendPrice } from '../amount'
import type { SendAmountDraft } from '../session'
import type { CardTransfer } from '../transfer'

/** A payment as the form told it when it was sent. Meanwhile rates change, and all of a currency may be on its way. */
export type SentFunds = { draft: SendAmountDraft; currency: TokenOption; price: SendPrice; amountLabel: string }

/** Whoever presses again without another wish means the same payment, whatever has become of it. */
export function useFundsRun({ submit, submitting, retry }: CardTransfer) {
  const [sent, setSent] = useState<SentFunds | null>(null)
  const [outcome, setOutcome] = useState<TransferOutcome | null>(null)
  const isLocked = submitting || retry !== null
  return {
    sent,
    /** Money is on its way, and only the same payment can go on. */
    isLocked,
    end: sent && outcome && { amountLabel: sent.amountLabel, pending: outcome === 'pending' },
    pay(fresh: SentFunds) {
      if (submitting) return
      const payment = sent ?? fresh
      setSent(payment)
      // The transfer itself tells why it has failed.
      void (retry ? retry.run(payment.price.promised) : submit(payment.draft, payment.price.promised)).then(setOutcome, (error) => {
        const toAmountMin = changedPrice(error)
        if (toAmountMin) setSent({ ...payment, price: repriced(payment.price, toAmountMin) })
      })
    },
    /** Something else is typed or chosen. */
    change(choose: () => void) {
      if (isLocked) return
      setSent(null)
      choose()
    },
  }
}

export type FundsRun = ReturnType<typeof useFundsRun>

/** What can be chosen. The form keeps the currency of what it has sent. */
export const currenciesWith = (sent: SentFunds | null, held: TokenOption[]): TokenOption[] =>
  !sent || held.some(({ id }) => id === sent.currency.id) ? held : [...held, { ...sent.currency, balance: '0' }]
