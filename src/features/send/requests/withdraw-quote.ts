import { keepPreviousData, queryOptions, useQuery } from '@tanstack/react-query'
import { getWithdrawQuote, useFreshPrice, WITHDRAW_QUOTE_QUERY_KEY, type TokenOption, type WithdrawQuoteRequest } from '@/api'
import { useFocusedPolling } from '@/api/screen-focus'
import type { SendRecipient } from '@/features/recipients'
import { buildWithdrawDestination } from '@/features/recipients/bank'
import { isPositive } from '@/money'
import { useDebouncedValue } from '@/ui/hooks'
import { resolveAmountToSend, resolveTransferToken, type AmountEntryMode } from '../session'

const QUOTE_DEBOUNCE_MS = 400
const QUOTE_LIFETIME_MS = 30000

/** None where nothing could be paid out. */
export function buildWithdrawQuoteDto(recipient: SendRecipient, currency: TokenOption, typed: string, mode: AmountEntryMode): WithdrawQuoteRequest | undefined {
  const token = resolveTransferToken(currency)?.symbol
  const destination = buildWithdrawDestination(recipient)
  const amount = resolveAmountToSend(typed, currency, mode)
  if ((token !== 'USDC' && token !== 'EURC') || !destination || !isPositive(amount)) return undefined
  return { amount, token, ...destination }
}

/** One price for whoever asks with the same request: the amount step, the review and the payment itself. */
export const withdrawQuoteQueryOptions = (request: WithdrawQuoteRequest) =>
  queryOptions({ queryKey: [...WITHDRAW_QUOTE_QUERY_KEY, request], queryFn: () => getWithdrawQuote(request), staleTime: QUOTE_LIFETIME_MS, retry: false })

const NEVER_ASKED: WithdrawQuoteRequest = { amount: '0', token: 'USDC', destinationIban: '' }

/** Follows what is typed. Until the next price is there, the last one stays as placeholder data, and so does an old one. The screen in front refreshes it. */
export function useWithdrawQuote(request: WithdrawQuoteRequest | undefined) {
  const settled = useDebouncedValue(JSON.stringify(request ?? null), QUOTE_DEBOUNCE_MS)
  const asked = JSON.parse(settled) as WithdrawQuoteRequest | null
  const quote = useQuery({
    ...withdrawQuoteQueryOptions(asked ?? NEVER_ASKED),
    enabled: Boolean(request && asked),
    placeholderData: keepPreviousData,
    // Whoever goes on without a price shall not wait for the next interval.
    retryOnMount: true,
    ...useFocusedPolling(QUOTE_LIFETIME_MS),
  })
  return useFreshPrice(settled, quote, QUOTE_LIFETIME_MS)
}
