/*
 * Puts a bank payout up for review: the drafted amount becomes a quote request, and its answer
 * becomes the figures, or the words for why there are none. The currency is settled once, on the
 * first render, while the review is worked out anew on each render. Going back and going on are
 * passed straight to the page.
 */
import { useState } from 'react'
import type { BankAccountRecipient } from '@/features/recipients'
import { useTranslation } from '@/i18n'
import { buildWithdrawQuoteDto, useWithdrawQuote } from '../requests'
import { resolveDefaultAmountEntryMode, resolveSendCurrencies, type SendAmountDraft } from '../session'
import { buildBankTransferReview } from './bank-transfer'
import { BankTransferReviewPage } from './BankTransferReviewPage'
import { whyNoPrice } from './why-no-price'

type BankTransferReviewScreenProps = {
  recipient: BankAccountRecipient
  amountDraft: SendAmountDraft
  onBack: () => void
  onContinue: () => void
}

/** Between the amount of a payout and its confirmation. */
export function BankTransferReviewScreen({ recipient, amountDraft, ...ways }: BankTransferReviewScreenProps) {
  const { t } = useTranslation()
  const { amount, currencyId, entryMode, purpose } = amountDraft
  // The portfolio may change meanwhile; what is reviewed does not.
  const [currency] = useState(() => {
    const currencies = resolveSendCurrencies({ flow: 'bankAccount', sendSource: 'fiat', recipientKind: 'bankAccount' })
    // A drafted currency that is no longer held gives way to the first one offered. With none held
    // this is undefined: no request is built, and the amount is labelled in USD.
    return currencies.find(({ id }) => id === currencyId) ?? currencies[0]
  })
  const answer = useWithdrawQuote(currency && buildWithdrawQuoteDto(recipient, currency, amount, entryMode ?? resolveDefaultAmountEntryMode(currency)))
  const review = buildBankTransferReview(amount, currency?.currencyCode ?? 'USD', purpose, answer.data)
  return <BankTransferReviewPage {...ways} recipient={recipient} review={review} isOld={answer.isPlaceholderData} problem={whyNoPrice(answer, t)} />
}
