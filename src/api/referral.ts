/*
 * Makes the calls with which a person takes part in the referral programme: terms, wallet,
 * payouts, on-chain claims and the binding of a code. The plain functions build a path and return
 * the promise of the call, leaving cache and errors to the caller. Only the roles are read through
 * a query here: `useReferralRoles` asks for them and `useReferralAccess` turns the answer into
 * flags without gaps. Nearly everything goes through `referralFetch`; `applyReferralCode` uses
 * `apiFetch`.
 */
import { useQuery } from '@tanstack/react-query'
import { useMemo } from 'react'
import { REFERRAL_DISABLED } from '@/platform/feature-flags'
import { randomUuid } from '@/platform/random-uuid'
import { apiFetch, referralFetch } from './client/http'
import { withQuery } from './with-query'

/**
 * Any field may be missing, so read it through `useReferralAccess`, which settles what absence
 * means.
 */
export type ReferralRoles = {
  /** "operator" opens the operators' console. */
  roles?: string[]
  isPartner?: boolean
  partner?: object
  operator?: { id?: string }
}

/**
 * Before an answer, or after a failed first read, the flags are false and the rest null. Look at
 * `isLoading` before treating that as "has no access".
 */
export type ReferralAccess = {
  isPartner: boolean
  partner: object | null
  isOperator: boolean
  /** Marks the operator's own votes. */
  operatorId: string | null
  isLoading: boolean
}

/** 1000000 to the unit of money. */
export type MinorUnits = number | string

export type ReferralMe = {
  referralCode: string
  currency: string
  /** In the payout token's base units. Counts before the fields in minor units. */
  balancesBaseUnits?: Record<'claimable' | 'available' | 'reserved' | 'claimedToDate', string>
  /**
   * Optional, as is the group in base units above, so a reader must be ready for either to be
   * absent.
   */
  availableMinor?: MinorUnits
  reservedMinor?: MinorUnits
  claimedToDateMinor?: MinorUnits
  estimatedMonthlyMinor?: MinorUnits
  referredCount: number
  /** Nothing can be claimed now. */
  locked: boolean
  shareLink: string
  termsAccepted: boolean
  /** Goes back unchanged. */
  termsVersion: string | number
}

/** In the payout token's base units. */
export type OnchainClaimable = { exists: boolean; claimable: string }

export type ReferralClaim = {
  id: string
  /** "settled", "rejected" or "failed_retryable"; anything else is still running. */
  state: string
  /** In base64. Absent: nothing to sign. */
  unsignedMessage?: string
  /** Of the settled claim, on the chain. */
  signature?: string
  failureReason?: string
}

/**
 * Without a type argument the items are `unknown`, and the caller has to narrow them before use.
 */
export type ReferralPage<T = unknown> = { items: T[] }

type Page = { cursor?: string; limit?: number }

/**
 * Shared so that whoever invalidates or writes the roles meets the same cache entry as
 * `useReferralRoles`.
 */
export const REFERRAL_ROLES_QUERY_KEY = ['referral', 'roles']

const ME = '/referral/me'
const PAYOUTS = '/referral/payouts'
const CLAIMS = '/referral/claims'
const ATTRIBUTIONS = '/referral/attributions'

/**
 * Spreading undefined adds nothing, so a call without a body has no `body` field at all, as when a
 * payout is cancelled.
 */
const send = <T>(method: 'POST' | 'PUT' | 'DELETE', path: string, body?: object): Promise<T> =>
  referralFetch(path, { method, ...(body && { body: JSON.stringify(body) }) })

/** The same key again asks for the same payment, not for another one. */
const once = (key: string | undefined) => ({ method: 'POST', headers: { 'Idempotency-Key': key ?? randomUuid() } })

/**
 * Ids are encoded to stay within one path segment: claim "a/b" is asked for as
 * `/referral/claims/a%2Fb`.
 */
const one = (list: string, id: string): string => `${list}/${encodeURIComponent(id)}`

export const getReferralRoles = (): Promise<ReferralRoles> => referralFetch(`${ME}/roles`)

export const getReferralMe = (): Promise<ReferralMe> => referralFetch(ME)

export const getReferralEligibility = (): Promise<unknown> => referralFetch(`${ME}/eligibility`)

export const getReferralTerms = (): Promise<unknown> => referralFetch(`${ME}/terms`)

/**
 * The version keeps its type on the way: 3 is sent as {"version":3}, not as "3".
 */
export const acceptReferralTerms = (version: string | number): Promise<unknown> => send('POST', `${ME}/terms/accept`, { version })

export const getReferralShareMaterial = (): Promise<unknown> => referralFetch(`${ME}/share-material`)

export const recordReferralShare = (): Promise<unknown> => send('POST', `${ME}/code/shared`)

export const getReferralWallet = (): Promise<unknown> => referralFetch(`${ME}/wallet`)

export const updateReferralWallet = (address: string): Promise<unknown> => send('PUT', `${ME}/wallet`, { address })

export const listReferralTransactions = ({ cursor, limit }: Page = {}): Promise<ReferralPage> => referralFetch(withQuery(`${ME}/transactions`, { cursor, limit }))

/**
 * A caller that repeats a request after a failure must pass the key of the first attempt, as each
 * call without one draws a new key and so asks for another payment. Without an amount the body is
 * `{}`, since `JSON.stringify` drops undefined; an amount of 0 is sent.
 */
export const requestReferralPayout = ({ amountMinor, idempotencyKey }: { amountMinor?: MinorUnits; idempotencyKey?: string } = {}): Promise<unknown> =>
  referralFetch(PAYOUTS, { ...once(idempotencyKey), body: JSON.stringify({ amountMinor }) })

export const listReferralPayouts = ({ cursor, limit, state }: Page & { state?: string } = {}): Promise<ReferralPage> =>
  referralFetch(withQuery(PAYOUTS, { cursor, limit, state }))

export const getReferralPayout = (id: string): Promise<unknown> => referralFetch(one(PAYOUTS, id))

export const cancelReferralPayout = (id: string): Promise<unknown> => send('DELETE', one(PAYOUTS, id))

export const getOnchainClaimable = (): Promise<OnchainClaimable> => referralFetch(`${ME}/onchain/claimable`)

/**
 * Sends no body, only the key in its header. The answer may carry a message to sign, and its
 * signature then goes to `submitReferralClaimSignature` with the claim's id.
 */
export const requestReferralClaim = ({ idempotencyKey }: { idempotencyKey?: string } = {}): Promise<ReferralClaim> => referralFetch(CLAIMS, once(idempotencyKey))

/** The wallet's signature in base58. */
export const submitReferralClaimSignature = (claimId: string, signature: string): Promise<ReferralClaim> => send('POST', `${one(CLAIMS, claimId)}/submit`, { signature })

export const listReferralClaims = ({ cursor, limit }: Page = {}): Promise<ReferralPage> => referralFetch(withQuery(CLAIMS, { cursor, limit }))

/**
 * For following a claim until its state is one of the final ones, as a claim may still be running
 * when it is first returned.
 */
export const getReferralClaim = (id: string): Promise<ReferralClaim> => referralFetch(one(CLAIMS, id))

export const getMyAttribution = (): Promise<unknown> => referralFetch(`${ATTRIBUTIONS}/me`)

export const bindAttribution = (code: string): Promise<unknown> => send('POST', ATTRIBUTIONS, { code })

export const getRepairEligibility = (): Promise<unknown> => referralFetch(`${ATTRIBUTIONS}/repair/eligibility`)

export const repairAttribution = (code: string, reason: string): Promise<unknown> => send('POST', `${ATTRIBUTIONS}/repair`, { code, reason })

/** Only a hint while typing; `applyReferralCode` decides. */
export const validateReferralCode = (code: string): Promise<{ valid: boolean }> => send('POST', '/referral/codes/validate', { code })

/** Binds an access code to the account, at the main backend. */
export const applyReferralCode = (code: string, signal?: AbortSignal): Promise<unknown> =>
  apiFetch('/api/v1/users/me/referral-code', { method: 'POST', body: JSON.stringify({ code }), signal })

/**
 * Switched off, it sends nothing by itself, but still returns roles that another reader has put
 * into the cache.
 */
export const useReferralRoles = (enabled = true) => useQuery({ queryKey: REFERRAL_ROLES_QUERY_KEY, queryFn: getReferralRoles, enabled: enabled && !REFERRAL_DISABLED })

/** The same object until a value changes. */
export function useReferralAccess(enabled = true): ReferralAccess {
  const { data, isLoading: isAsking } = useReferralRoles(enabled)
  // Comparing with true makes a missing answer and a missing field both false.
  const isPartner = data?.isPartner === true
  const partner = data?.partner ?? null
  // Without `roles` the optional call gives undefined; the comparison turns that into false, so
  // the flag is a real boolean.
  const isOperator = data?.roles?.includes('operator') === true
  const operatorId = data?.operator?.id ?? null
  // Somebody else may be asking while this reader is switched off.
  const isLoading = enabled && !REFERRAL_DISABLED && isAsking
  // Four of the five values are compared as primitives. `partner` is an object and counts as
  // unchanged because the query keeps the old reference when a new answer has equal content.
  return useMemo(() => ({ isPartner, partner, isOperator, operatorId, isLoading }), [isPartner, partner, isOperator, operatorId, isLoading])
}
