import { useMutation, useMutationState } from '@tanstack/react-query'
import { REQUEST_LOST_AFTER_MS } from '@/platform/http'
import { logLine, logWarning } from '@/platform/log'
import { steadyNow } from '@/platform/steady-clock'
import {
  acceptCardAgreements,
  activateCard,
  CARD_AGREEMENTS_QUERY_KEY,
  CARDS_QUERY_KEY,
  cancelCard,
  createCard,
  listCards,
  setCardPin,
  updateCard,
  type ApiCard,
  type CardIssueRequest,
  type CardUpdate,
} from './cards'
import { isRefusal, SignedOutError } from './client/api-error'
import { lateWrite, queryClient, type LateWrite } from './query-client'
import { currentSession, ofThisSession, withinSession } from './session-counter'

/** What a change of a card may touch. Its transactions stay as they are. */
export const refreshCards = (): Promise<void> => queryClient.invalidateQueries({ queryKey: CARDS_QUERY_KEY, predicate: ({ queryKey }) => queryKey[1] !== 'transactions' })

const replaceCard = (write: LateWrite, card: ApiCard): void => write<ApiCard[]>(CARDS_QUERY_KEY, (cards) => cards?.map((one) => (one.id === card.id ? card : one)))

const LOOK_EVERY_MS = 10_000
const MADE_WITHIN_MS = 120_000

/** An order may have made a card although it failed: its answer got lost, or a network sent it twice. Then the list has the card. */
async function orderCard(request: CardIssueRequest): Promise<ApiCard> {
  const session = currentSession()
  const known = (await listCards().catch(() => undefined))?.map(({ id }) => id)
  const findMade = async () => known && (await listCards().catch(() => [])).find(({ id }) => !known.includes(id))
  if (session !== currentSession()) throw new SignedOutError()
  const start = steadyNow()
  try {
    return await createCard(request)
  } catch (error) {
    if (error instanceof SignedOutError) throw error
    // What had no answer for so long may still be under way.
    const isSlow = known && !isRefusal(error) && steadyNow() - start > REQUEST_LOST_AFTER_MS - 1000
    const end = steadyNow() + (isSlow ? MADE_WITHIN_MS : 0)
    for (;;) {
      const made = await findMade()
      if (session !== currentSession()) throw error
      if (made) return made
      if (steadyNow() >= end) throw error
      await new Promise((resolve) => setTimeout(resolve, LOOK_EVERY_MS))
    }
  }
}

const orders = ofThisSession((): { underWay?: Promise<ApiCard> } => ({}))

/** Whoever orders again while no answer has come means the same card. */
function issueCard(request: CardIssueRequest): Promise<ApiCard> {
  const mine = orders()
  mine.underWay ??= orderCard(request).finally(() => (mine.underWay = undefined))
  return mine.underWay
}

export const useIssueCard = () =>
  useMutation({
    mutationFn: (request: CardIssueRequest | void) => issueCard(request ?? {}),
    onMutate: lateWrite,
    onSuccess: (card, _, write) => {
      logLine(`[rain] issue succeeded: ${card.id} ••${card.last4} → cache + refetch`)
      write<ApiCard[]>(CARDS_QUERY_KEY, (cards = []) => (cards.some(({ id }) => id === card.id) ? cards : [...cards, card]))
    },
    onError: (error) => logWarning('[rain] issue failed', error),
    // After a failure too: whoever sees a card that was made after all orders no second one.
    onSettled: () => void refreshCards(),
  })

function updatedCard(card: ApiCard, { status, limitAmount, limitFrequency }: CardUpdate): ApiCard {
  return {
    ...card,
    ...(status != null && { status }),
    ...(limitAmount != null && { limit: { amount: limitAmount, frequency: limitFrequency ?? card.limit?.frequency ?? 'per30DayPeriod' } }),
  }
}

type SentUpdate = {
  write: LateWrite
  dto: CardUpdate
  /** The card as the backend last had it. */
  before?: ApiCard
}

/** By card: whoever changes their mind has sent a later one, and the answer to the earlier one is old news. */
const lastUpdates = ofThisSession(() => new Map<string, SentUpdate>())

const lastCalls = ofThisSession(() => new Map<string, Promise<unknown>>())

/** One after another, or the backend might end with an earlier one: a card that looks blocked would still pay. */
function updateInTurn(cardId: string, dto: CardUpdate): Promise<ApiCard> {
  const update = () => updateCard(cardId, dto)
  const before = lastCalls().get(cardId)
  const call = before ? withinSession(() => before.catch(() => {})).then(update) : update()
  lastCalls().set(cardId, call)
  return call
}

const UPDATE_KEY = ['card update']

type Update = { cardId: string; dto: CardUpdate }

/** The cards that are just being blocked, unblocked or given a limit. What they are meanwhile, nobody knows for sure. */
export const useUpdatingCards = (): string[] =>
  useMutationState({ filters: { mutationKey: UPDATE_KEY, status: 'pending' }, select: ({ state }) => (state.variables as Update).cardId })

/** Shows the change at once, and takes it back if it fails. */
export const useUpdateCard = () =>
  useMutation({
    mutationKey: UPDATE_KEY,
    mutationFn: ({ cardId, dto }: Update) => updateInTurn(cardId, dto),
    onMutate: ({ cardId, dto }): SentUpdate => {
      const write = lateWrite()
      const shown = queryClient.getQueryData<ApiCard[]>(CARDS_QUERY_KEY)?.find(({ id }) => id === cardId)
      logLine(`[rain] update ${cardId} optimistic apply`, JSON.stringify(dto))
      if (shown) replaceCard(write, updatedCard(shown, dto))
      const sent = { write, dto, before: lastUpdates().get(cardId)?.before ?? shown }
      lastUpdates().set(cardId, sent)
      return sent
    },
    onSuccess: (card, { cardId }, sent) => {
      logLine(`[rain] update succeeded: ${card.id} → cache`)
      const last = lastUpdates().get(cardId)
      if (last === sent) replaceCard(sent.write, card)
      else if (last) last.before = card
    },
    onError: (error, { cardId }, sent) => {
      logWarning(`[rain] update ${cardId} failed → rollback`, error)
      const last = lastUpdates().get(cardId)
      // A later one goes on showing what it asks for, but nothing of this one.
      if (last?.before) replaceCard(last.write, last === sent ? last.before : updatedCard(last.before, last.dto))
    },
    onSettled: async (_card, _error, { cardId }, sent) => {
      if (lastUpdates().get(cardId) !== sent) return
      lastUpdates().delete(cardId)
      void refreshCards()
      // Whoever waits hears of the card as soon as it is read, however long the money behind it takes.
      await queryClient.refetchQueries({ queryKey: CARDS_QUERY_KEY, exact: true, type: 'active' }, { cancelRefetch: false })
    },
  })

export const useCancelCard = () =>
  useMutation({
    mutationFn: cancelCard,
    onMutate: lateWrite,
    onSuccess: (card, _, write) => {
      logLine(`[rain] cancel succeeded: ${card.id} → cache`)
      replaceCard(write, card)
    },
    onError: (error) => logWarning('[rain] cancel failed', error),
    onSettled: refreshCards,
  })

export const useActivateCard = () =>
  useMutation({
    mutationFn: ({ cardId, last4 }: { cardId: string; last4: string }) => activateCard(cardId, last4),
    onMutate: lateWrite,
    onSuccess: (card, _, write) => {
      logLine(`[rain] activate succeeded: ${card.id} status=${card.status}`)
      replaceCard(write, card)
      void refreshCards()
    },
    onError: (error) => logWarning('[rain] activate failed', error),
  })

export const useSetCardPin = () => useMutation({ mutationFn: ({ cardId, pin }: { cardId: string; pin: string }) => setCardPin(cardId, pin), gcTime: 0 })

export const useAcceptCardAgreements = () =>
  useMutation({
    mutationFn: acceptCardAgreements,
    onMutate: lateWrite,
    onSuccess: (agreements, _, write) => write(CARD_AGREEMENTS_QUERY_KEY, agreements),
  })
