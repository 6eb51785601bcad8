import { useQuery } from '@tanstack/react-query'
import { downloadFile } from '@/platform/cached-files'
import { lostAfter, REQUEST_LOST_AFTER_MS } from '@/platform/http'
import { logLine, logWarning } from '@/platform/log'
import type { CardBalance } from './card-balance'
import { CARD_BALANCE_QUERY_KEY, withPendingCardTopUps } from './card-top-ups'
import { mergeCardRepayments, readWindow, type CardTransaction } from './card-transactions'
import { readBriefly } from './client/brief-read'
import { apiFetch, apiUrl } from './client/http'
import { authHeaders, waitForFreshToken } from './client/session-token'
import { queryClient, untilKnown } from './query-client'
import { useFocusedPolling } from './screen-focus'
import { filledEntries, wholeEntries } from './whole-entries'
import { withQuery } from './with-query'

/** Of a card that is told in part, the missing texts are empty. */
export type ApiCard = {
  id: string
  /** "virtual" for the cards issued here. */
  type: string
  /** A canceled card stays in the list. */
  status: 'active' | 'locked' | 'notActivated' | 'canceled'
  last4: string
  /** One or two digits. */
  expirationMonth: string
  /** Four digits. */
  expirationYear: string
  /** Lower case; absent: "usd". */
  currency?: string
  /** In US cents. */
  limit?: { amount: number; frequency: string }
  displayName?: string
  createdAt: string
}

export type CardIssueRequest = { type?: string; displayName?: string }

/** Only the fields that are there change. */
export type CardUpdate = {
  status?: 'active' | 'locked'
  /** In US cents. */
  limitAmount?: number
  limitFrequency?: string
}

/** The money behind the cards, and the way to add to it. */
export type CardCollateral = {
  /** In the wallet's network. Absent while something blocks it. */
  depositAddress?: string
  /** Where an exchange may deliver. */
  proxyAddress?: string
  applicationStatus?: string
  /** Absent: USDC. */
  recommendedToken?: string
  /** These can be sent as they are; others are exchanged first. */
  fundableTokens?: string[]
  unfundableTokens?: string[]
  /** In whole tokens. */
  tokens: { symbol: string; balance: string }[]
}

export type CardSecrets = { pan: string; cvc: string; expirationMonth: string; expirationYear: string }

export type CardAgreements = {
  /** Goes back unchanged. */
  programme: string
  documents: {
    code: string
    version: string
    /** Contains the labels of the links. */
    label: string
    links: { label: string; url: string }[]
    accepted: boolean
  }[]
  /** False: the person must accept before a card is issued. */
  complete: boolean
}

export type CardAgreementsAcceptance = { programme: string; documents: { code: string; version: string }[] }

export type CollateralWithdrawalPrepared = {
  /** In base64. */
  transaction: string
  amountInAsset: string
  feePayer: string
  /** False: the person pays the network's fee. */
  sponsored: boolean
  recipient: string
  expiresAt: string
  blockhash: string
  lastValidBlockHeight: number
}

/** Also the prefix of all card keys. */
export const CARDS_QUERY_KEY = ['cards']
export const CARD_COLLATERAL_QUERY_KEY = ['cards', 'collateral']
export const CARD_AGREEMENTS_QUERY_KEY = ['cards', 'agreements']
export const CARD_TRANSACTIONS_ALL_QUERY_KEY = ['cards', 'transactions', 'all']

const CARDS = '/api/v1/cards'
const COLLATERAL_POLL_INTERVAL_MS = 15000

// The backend takes the ids of cards and their transactions only as they came.
const send = <T>(method: 'POST' | 'PATCH' | 'PUT', path: string, body?: object): Promise<T> =>
  apiFetch(CARDS + path, { method, ...(body && { body: JSON.stringify(body) }) })

const filledCards = (cards: ApiCard[]) => filledEntries('cards', cards, 'type', 'last4', 'expirationMonth', 'expirationYear', 'createdAt')

export const listCards = async (): Promise<ApiCard[]> => filledCards(await readBriefly(CARDS))

const changedCard = async (...call: Parameters<typeof send>): Promise<ApiCard> => filledCards([await send(...call)])[0]!

export const createCard = (request: CardIssueRequest = {}): Promise<ApiCard> => changedCard('POST', '', request)

export const updateCard = (cardId: string, update: CardUpdate): Promise<ApiCard> => changedCard('PATCH', `/${cardId}`, update)

export const cancelCard = (cardId: string): Promise<ApiCard> => changedCard('POST', `/${cardId}/cancel`)

export const activateCard = (cardId: string, last4: string): Promise<ApiCard> => changedCard('POST', `/${cardId}/activate`, { last4 })

/** They live with the screen that asks, and nowhere else. A mutation would keep its answer in the cache meanwhile. */
export async function getCardSecrets(cardId: string): Promise<CardSecrets> {
  const call = `POST ${CARDS}/${cardId}/secrets`
  logLine(`[rain] → ${call}`)
  try {
    const secrets = await send<CardSecrets>('POST', `/${cardId}/secrets`)
    const { pan, expirationMonth, expirationYear } = secrets
    logLine(`[rain] ← ${call}`, JSON.stringify({ pan: `••${pan.slice(-4)}`, cvc: '•••', expirationMonth, expirationYear }))
    return secrets
  } catch (error) {
    logWarning(`[rain] ← ${call} FAILED`, error)
    throw error
  }
}

export async function setCardPin(cardId: string, pin: string): Promise<void> {
  const call = `PUT ${CARDS}/${cardId}/pin`
  logLine(`[rain] → ${call}`, JSON.stringify({ pin: '••••' }))
  try {
    await send('PUT', `/${cardId}/pin`, { pin })
    logLine(`[rain] ← ${call} 204`)
  } catch (error) {
    logWarning(`[rain] ← ${call} FAILED`, error)
    throw error
  }
}

/** Newest first; the next page begins after the transaction whose id is the cursor. */
export const listCardTransactions = async ({ cardId, limit, cursor }: { cardId?: string; limit?: number; cursor?: string }): Promise<CardTransaction[]> =>
  wholeEntries('card transactions', await readBriefly(withQuery(`${CARDS}/transactions`, { cardId, limit: limit || undefined, cursor })))

/** One card's last 30 days. */
export const listCardTransactionsInWindow = async (cardId: string): Promise<CardTransaction[]> =>
  mergeCardRepayments(await readWindow((limit, cursor) => listCardTransactions({ cardId, limit, cursor })))

export const getCardTransaction = (id: string): Promise<CardTransaction> => apiFetch(`${CARDS}/transactions/${id}`)

/** Saves a month's statement, a PDF, at `address`. January is 1. */
export async function downloadCardStatement(year: number, month: number, address: string): Promise<void> {
  const path = `${CARDS}/statements/${year}/${month}`
  await waitForFreshToken()
  logLine(`[rain] → GET ${path}`)
  const limit = new AbortController()
  try {
    await lostAfter(REQUEST_LOST_AFTER_MS, downloadFile(apiUrl(path), address, authHeaders(), limit.signal))
  } finally {
    // Otherwise it could still come, and write its file over that of the next try or after a sign-out.
    limit.abort()
  }
  logLine(`[rain] ← GET ${path} saved to ${address}`)
}

export const getCardCollateral = (): Promise<CardCollateral> => readBriefly(`${CARDS}/collateral`)

export async function getCardBalance(): Promise<CardBalance> {
  const balance = await readBriefly<CardBalance | null>(`${CARDS}/balance`)
  if (balance?.spendingPower === undefined) throw new Error('The answer does not tell what is on the card')
  return balance
}

/** In whole US cents. */
export const prepareCollateralWithdrawal = (request: { token: string; amountCents: number }): Promise<CollateralWithdrawalPrepared> =>
  send('POST', '/collateral/withdraw/prepare', request)

export const submitCollateralWithdrawal = (request: { signedTransaction: string }): Promise<{ signature: string }> => send('POST', '/collateral/withdraw/submit', request)

export const getCardAgreements = (): Promise<CardAgreements> => apiFetch(`${CARDS}/agreements`)

export const acceptCardAgreements = (acceptance: CardAgreementsAcceptance): Promise<CardAgreements> => send('POST', '/agreements', acceptance)

export const getCachedCardCollateral = (): CardCollateral | undefined => queryClient.getQueryData(CARD_COLLATERAL_QUERY_KEY)

const UNDER_WAY = ['approved', 'exempt', 'pending', 'manualReview']

/** Why no money can be added: the collateral is still being set up, or the person must complete the card application. */
export function collateralBlockedBy({ depositAddress, applicationStatus }: CardCollateral): 'contract' | 'application' | null {
  if (depositAddress) return null
  return applicationStatus == null || UNDER_WAY.includes(applicationStatus) ? 'contract' : 'application'
}

export const useCardsQuery = (enabled = true) => useQuery({ queryKey: CARDS_QUERY_KEY, queryFn: listCards, enabled, retry: false })

export const useCardAgreementsQuery = (enabled = true) => useQuery({ queryKey: CARD_AGREEMENTS_QUERY_KEY, queryFn: getCardAgreements, enabled, retry: false })

export const useCardTransactionsQuery = (cardId = '') =>
  useQuery({ queryKey: ['cards', 'transactions', cardId], queryFn: () => listCardTransactionsInWindow(cardId), enabled: cardId !== '', retry: false })

/** The latest 100 of all cards. */
export const useAllCardTransactionsQuery = (enabled = true) =>
  useQuery({
    queryKey: CARD_TRANSACTIONS_ALL_QUERY_KEY,
    queryFn: async () => mergeCardRepayments(await listCardTransactions({ limit: 100 })),
    enabled,
  })

/** Even a canceled card may have money behind it; without any, the backend knows neither balance nor collateral. */
const useHasCard = (enabled: boolean): boolean => (useCardsQuery(enabled).data ?? []).length > 0

export function useCardBalance(polls = true) {
  const hasCard = useHasCard(true)
  const { refetchOnWindowFocus, refetchInterval } = useFocusedPolling()
  return useQuery({
    queryKey: CARD_BALANCE_QUERY_KEY,
    queryFn: () => withPendingCardTopUps(getCardBalance),
    enabled: hasCard,
    retry: false,
    refetchOnWindowFocus: polls && refetchInterval ? refetchOnWindowFocus : false,
    refetchInterval: polls ? refetchInterval : untilKnown,
  })
}

export function useCardCollateral(enabled = true) {
  const hasCard = useHasCard(enabled)
  return useQuery({
    queryKey: CARD_COLLATERAL_QUERY_KEY,
    queryFn: getCardCollateral,
    enabled: enabled && hasCard,
    retry: false,
    refetchInterval: (query) => {
      const { data, status } = query.state
      const isWaiting = status === 'error' ? !data : data && collateralBlockedBy(data) === 'contract'
      return untilKnown(query) || (isWaiting ? COLLATERAL_POLL_INTERVAL_MS : false)
    },
  })
}
