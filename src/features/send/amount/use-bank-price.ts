import { resolveFiatGateReason } from '@/api'
import { useTranslation } from '@/i18n'
import { buildWithdrawQuoteDto, useWithdrawQuote } from '../requests'
import { buildBankTransferReview, formatBankTransfer, whyNoPrice } from '../review'
import type { SendPrice, WantedPrice } from './send-price'

export function useBankPrice({ recipient, currency, amount, entryMode }: WantedPrice): SendPrice {
  const { t } = useTranslation()
  const request = buildWithdrawQuoteDto(recipient, currency, amount, entryMode)
  const answer = useWithdrawQuote(request)
  const { data: quote, error, isPlaceholderData } = answer
  if (!request) return { isLoading: false, isUnavailable: false, isRefused: false, isBlocked: false }

  const needsCheck = resolveFiatGateReason(error) === 'kyc'
  const isRefused = quote?.available === false
  // A price that failed is not awaited: the review asks again.
  const isLoading = !error && (!quote || isPlaceholderData)
  const { youSend, fees, fxFee, receiverGets } = formatBankTransfer(buildBankTransferReview(amount, currency.currencyCode, undefined, quote))
  return {
    receiverGets: isLoading ? undefined : receiverGets,
    isLoading,
    isUnavailable: false,
    isRefused,
    isBlocked: !needsCheck && (isLoading || isRefused),
    problem: whyNoPrice(answer, t),
    details: receiverGets
      ? {
          subtitle: t('send.paymentDetails.bankSubtitle'),
          rows: [
            { label: t('send.paymentDetails.youSend'), value: youSend },
            { label: t('send.paymentDetails.recipientReceives'), value: receiverGets },
            ...(fees ? [{ label: t('send.paymentDetails.fees'), value: fees }] : []),
            ...(fxFee ? [{ label: t('send.paymentDetails.fxFee'), value: fxFee }] : []),
          ],
        }
      : undefined,
  }
}
