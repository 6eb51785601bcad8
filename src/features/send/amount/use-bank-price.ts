import { resolveFiatGateReason } from '@/api'
import { useTranslation } from '@/i18n'
import { buildWithdrawQuoteDto, useWithdrawQuote } from '../requests'
import type { SendPrice, WantedPrice } from './send-price'

export function useBankPrice({ recipient, currency, amount, entryMode }: WantedPrice): SendPrice {
  const { t } = useTranslation()
  const request = buildWithdrawQuoteDto(recipient, currency, amount, entryMode)
  const { data: quote, error, isPlaceholderData } = useWithdrawQuote(request)

  const needsCheck = resolveFiatGateReason(error) === 'kyc'
  const isRefused = quote?.available === false
  // A price that failed is not awaited: the review asks again.
  const isLoading = !error && (!quote || isPlaceholderData)
  if (!request) return { isLoading: false, isUnavailable: false, isRefused: false, isBlocked: false }
  return {
    isLoading,
    isUnavailable: false,
    isRefused,
    isBlocked: !needsCheck && (isLoading || isRefused),
    problem: needsCheck ? t('fiat.errors.kycRequired') : isRefused ? (quote.unavailableReason ?? t('fiat.errors.withdrawUnavailable')) : undefined,
  }
}
