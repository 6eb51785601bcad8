/*
 * Gathers the open votes for an operator, as three lists and as one joined queue. Payouts bring
 * their voting along in a single request; claw-backs and withdrawals are listed first and then
 * read one by one for theirs. `useVoteList` runs each query for operators and turns the data into
 * items with the mapper it is given. For claw-backs and withdrawals that mapper also drops what
 * the local log holds, so a vote just noted disappears without waiting for the next read.
 */
import { useQuery } from '@tanstack/react-query'
import { useCallback, useMemo } from 'react'
import {
  getAdminWithdrawal,
  getAllocationRevocation,
  listAdminAllocations,
  listAdminPayouts,
  listAdminWithdrawals,
  useReferralAccess,
  useReferralRoles,
  type AllocationRevocation,
  type OnchainWithdrawal,
  type Voting,
} from '@/api'
import { payoutVotes, revokeVote, withdrawalVote, type AdminVoteItem, type PayoutVote, type RevokeVote, type WithdrawalVote } from './vote-items'
import { selectVotedIds, useAdminVoteLogStore } from './vote-log'

/**
 * These keys are shared with the cast hooks, which use them to have the right queue read again
 * after a vote.
 */
export const ADMIN_PAYOUT_VOTES_QUERY_KEY = ['referral', 'admin', 'payout-votes']
export const ADMIN_REVOKE_VOTES_QUERY_KEY = ['referral', 'admin', 'revoke-votes']
export const ADMIN_WITHDRAWAL_VOTES_QUERY_KEY = ['referral', 'admin', 'withdrawal-votes']

const ADMIN_VOTE_PAGE_LIMIT = 50
const ADMIN_WITHDRAWAL_PAGE_LIMIT = 100

export type AdminVoteList<Item = AdminVoteItem> = {
  votes: Item[]
  /** For the first time. */
  isLoading: boolean
  isError: boolean
  refetch: () => void
}

/** Those whose vote still runs, in the order of the list. One that cannot be read is left out alone. */
async function openOnes<T extends { voting?: Voting | null }>(ids: string[], read: (id: string) => Promise<T>): Promise<T[]> {
  // The `catch` belongs to the single read, for one rejection would otherwise fail the whole
  // `Promise.all`. The results follow the order of `ids`, whichever arrives first.
  const details = await Promise.all(ids.map((id) => read(id).catch(() => null)))
  return details.filter((detail): detail is Awaited<T> => detail?.voting?.state === 'open')
}

async function loadRevokeQueue(): Promise<AllocationRevocation[]> {
  const { items } = await listAdminAllocations({ limit: ADMIN_VOTE_PAGE_LIMIT, state: 'revoke_voting' })
  return openOnes(
    items.map(({ id }) => id),
    getAllocationRevocation,
  )
}

async function loadWithdrawalQueue(): Promise<OnchainWithdrawal[]> {
  // The request does not filter by state, so the limit applies before the filter below: 100
  // withdrawals with 3 in voting lead to 3 further reads.
  const { items } = await listAdminWithdrawals({ limit: ADMIN_WITHDRAWAL_PAGE_LIMIT })
  return openOnes(
    items.filter(({ state }) => state === 'voting').map(({ id }) => id),
    getAdminWithdrawal,
  )
}

/** `toVotes` must stay the same while its outcome does. */
function useVoteList<Data, Item>(queryKey: string[], queryFn: () => Promise<Data>, toVotes: (data: Data) => Item[]): AdminVoteList<Item> {
  const { isOperator } = useReferralAccess()
  const roles = useReferralRoles()
  const list = useQuery({ queryKey, queryFn, enabled: isOperator, staleTime: 0 })
  const votes = useMemo(() => (list.data === undefined ? [] : toVotes(list.data)), [list.data, toVotes])
  // Nobody knows of any votes before it is known whose they are.
  const { data, isLoading, isError, errorUpdateCount, refetch } = roles.data === undefined ? roles : list
  // While a list is read again that never came, the others stay where they are.
  const neverCame = data === undefined && errorUpdateCount > 0
  // A first read that failed counts as loading again on the next try. `errorUpdateCount` remembers
  // the failure, so without data and with a count of 1 the list stays at `isError` until data
  // comes. `refetch` follows the same choice as the state: while the roles are missing, it asks
  // for them and not for the list.
  return { votes, isLoading: isLoading && !neverCame, isError: isError || neverCame, refetch: useCallback(() => void refetch(), [refetch]) }
}

export function useAdminPayoutVotes(): AdminVoteList<PayoutVote> {
  const { operatorId } = useReferralAccess()
  return useVoteList(
    ADMIN_PAYOUT_VOTES_QUERY_KEY,
    () => listAdminPayouts({ limit: ADMIN_VOTE_PAGE_LIMIT, votingStatus: 'open' }),
    useCallback(({ items }) => payoutVotes(items, operatorId), [operatorId]),
  )
}

export function useAdminRevokeVotes(): AdminVoteList<RevokeVote> {
  const { operatorId } = useReferralAccess()
  // `selectVotedIds` gives the same array until this operator's ids change, even when there are
  // none, so the memoised mapper below stays the same too.
  const votedIds = useAdminVoteLogStore((log) => selectVotedIds(log, operatorId))
  return useVoteList(
    ADMIN_REVOKE_VOTES_QUERY_KEY,
    loadRevokeQueue,
    useCallback(
      (details) => details.filter(({ allocation }) => !votedIds.includes(allocation.id)).map((detail) => revokeVote(detail, operatorId)),
      [votedIds, operatorId],
    ),
  )
}

export function useAdminWithdrawalVotes(): AdminVoteList<WithdrawalVote> {
  const { operatorId } = useReferralAccess()
  const votedIds = useAdminVoteLogStore((log) => selectVotedIds(log, operatorId))
  return useVoteList(
    ADMIN_WITHDRAWAL_VOTES_QUERY_KEY,
    loadWithdrawalQueue,
    useCallback((details) => details.filter(({ id }) => !votedIds.includes(id)).map((detail) => withdrawalVote(detail, operatorId)), [votedIds, operatorId]),
  )
}

export type AdminVoteQueue = AdminVoteList & { payouts: PayoutVote[]; revokes: RevokeVote[]; withdrawals: WithdrawalVote[] }

/** Payouts first, then claw-backs and withdrawals, which have their currency from the first payout. */
export function useAdminVoteQueue(): AdminVoteQueue {
  const payoutList = useAdminPayoutVotes()
  const revokeList = useAdminRevokeVotes()
  const withdrawalList = useAdminWithdrawalVotes()
  // One list that loads or fails marks the whole queue so, though the votes of the others are in
  // it already.
  const lists = [payoutList, revokeList, withdrawalList]

  const payouts = payoutList.votes
  // If the first payout is in USDC, every claw-back and withdrawal reads USDC. Without an open
  // payout the currency stays empty.
  const currency = payouts[0]?.currency ?? ''
  // These copies are new at each render, so compare votes by their ids and not by identity.
  const revokes = revokeList.votes.map((vote) => ({ ...vote, currency }))
  const withdrawals = withdrawalList.votes.map((vote) => ({ ...vote, currency }))
  return {
    votes: [...payouts, ...revokes, ...withdrawals],
    payouts,
    revokes,
    withdrawals,
    isLoading: lists.some(({ isLoading }) => isLoading),
    isError: lists.some(({ isError }) => isError),
    refetch: () => lists.forEach(({ refetch }) => refetch()),
  }
}
