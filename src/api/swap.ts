import { useQuery } from '@tanstack/react-query'
import { div, mul, toMoney } from '@/money'
import { ApiError } from './client/api-error'
import { readBriefly } from './client/brief-read'
import { apiFetch } from './client/http'
import { lateWrite, queryClient } from './query-client'
import { useFocusedPolling } from './screen-focus'

/** Amounts are decimal texts in whole tokens. */
export type SwapQuoteRequest = {
  fromToken: string
  toToken: string
  amount: string
  purpose: 'exchange' | 'card_funding'
  /** Card funding only. */
  deliverToCard?: true
}

export type SwapQuote = {
  fromAmount: string
  toAmount: string
  /** What is promised, and shown as received. */
  toAmountMin: string
  /** In the sold token. */
  fees: { totalToken: string }
  /** Whether the wallet holds enough SOL for what the network costs. */
  network: { sufficient: boolean; requiredSol: string; availableSol: string }
}

export type SwapPrepared = {
  orderId: string
  providerKey: string
  expiresAt: string
  /** In base64, with its version and without the wallet's signature. */
  transaction: string
  /** More than one required signature: the sponsor has signed already, as fee payer. */
  signing: { requiredSignatures: number; feePayer: string; sponsorSignedBy?: string }
  /** `requiredSol` is the person's to pay unless it is sponsored. */
  network: { sponsored: boolean; requiredSol: string }
  /** Absent: the output stays in the wallet. */
  recipient?: string
  toAmountMin: string
}

export type SwapOrder = {
  orderId: string
  /** "completed", "failed" and "expired" are final. */
  status: string
  failureReason?: string
  /** The id of its entry in the history. */
  transactionId?: string
  toToken: string
  toAmount: string
  /** In the sold token. */
  fees: { platformToken: string; providerToken: string }
}

/** What a refused exchange says about itself. */
export type SwapErrorInfo = {
  status: number
  reason?: string
  /** The code of whoever finds the exchange's route. */
  lifiCode?: number
  retryable: boolean
  retryAfterSeconds?: number
  /** In units of `token`. */
  minimumAmount?: string
  token?: string
}

const post = <T>(step: string, request: object) => apiFetch<T>(`/api/v1/swap/${step}`, { method: 'POST', body: JSON.stringify(request) })

export const getSwapQuote = (request: SwapQuoteRequest): Promise<SwapQuote> => post('quote', request)

export const prepareSwap = (request: SwapQuoteRequest): Promise<SwapPrepared> => post('prepare', request)

/** The signed transaction in base64. */
export const submitSwap = (swap: { orderId: string; signedTransaction: string }): Promise<{ orderId: string; signature: string }> => post('submit', swap)

export const getSwapOrder = (orderId: string): Promise<SwapOrder> => apiFetch(`/api/v1/swap/orders/${encodeURIComponent(orderId)}`)

export const getSwapOrders = (): Promise<{ orders: SwapOrder[] }> => readBriefly('/api/v1/swap/orders')

const ifText = (value: unknown) => (typeof value === 'string' ? value : undefined)
const ifNumber = (value: unknown) => (typeof value === 'number' ? value : undefined)

const isApiError = (error: unknown): error is ApiError => error instanceof Error && error.name === 'ApiError' && typeof (error as ApiError).status === 'number'

/** None for anything but a refusal of the backend. */
export function readSwapError(error: unknown): SwapErrorInfo | undefined {
  if (!isApiError(error)) return undefined
  const { reason, lifiCode, retryable, retryAfterSeconds, minimumAmount, token } = Object(error.body) as Record<string, unknown>
  return {
    status: error.status,
    reason: ifText(reason),
    lifiCode: ifNumber(lifiCode),
    retryable: retryable === true,
    retryAfterSeconds: ifNumber(retryAfterSeconds),
    minimumAmount: minimumAmount == null ? undefined : String(minimumAmount),
    token: ifText(token),
  }
}

export function isSwapRateLimited(error: unknown): boolean {
  const refusal = readSwapError(error)
  if (!refusal || refusal.reason === 'broadcast_unavailable') return false
  return refusal.status === 503 || refusal.lifiCode === 1005
}

export const SWAP_QUOTE_REFRESH_MS = 15000
const FRESH_FOR_MS = 10000
const MOST_RETRIES = 2
const RETRY_AFTER_SECONDS = 3

const NEVER_ASKED: SwapQuoteRequest = { fromToken: 'USDC', toToken: 'SOL', amount: '0', purpose: 'exchange' }

export const isSamePair = (one: SwapQuoteRequest | null | undefined, other: SwapQuoteRequest | null | undefined): boolean =>
  one?.fromToken === other?.fromToken && one?.toToken === other?.toToken

const priceKey = (request: SwapQuoteRequest) => ['swap', 'quote', request] as const

/** Puts what an order has offered in the place of an earlier price, until the next refresh is due. */
export async function putSwapPrice(request: SwapQuoteRequest, earlier: SwapQuote, toAmountMin: string): Promise<void> {
  const [queryKey, write] = [priceKey(request), lateWrite()]
  await queryClient.cancelQueries({ queryKey })
  write(queryKey, { ...earlier, toAmountMin, toAmount: toMoney(div(mul(earlier.toAmount, toAmountMin), earlier.toAmountMin)) })
}

/** One price for whoever asks with the same request. Until the next one is there, the last stays as placeholder data, though never for other assets. */
export const useSwapQuoteQuery = (request: SwapQuoteRequest | null, enabled: boolean) =>
  useQuery({
    queryKey: priceKey(request ?? NEVER_ASKED),
    queryFn: () => getSwapQuote(request!),
    enabled: enabled && request !== null,
    staleTime: FRESH_FOR_MS,
    // Each amount that was typed has left one. Who reads everything anew shall not ask for all their prices.
    gcTime: FRESH_FOR_MS,
    retry: (failures, error) => failures < MOST_RETRIES && isSwapRateLimited(error),
    retryDelay: (_, error) => (readSwapError(error)?.retryAfterSeconds ?? RETRY_AFTER_SECONDS) * 1000,
    placeholderData: (last: SwapQuote | undefined, query) => (isSamePair(query?.queryKey[2], request) ? last : undefined),
    ...useFocusedPolling(SWAP_QUOTE_REFRESH_MS),
  })
