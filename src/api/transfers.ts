/*
 * Wraps the backend's transfer endpoints. A payment runs through them in order: a recipient is
 * resolved, the transfer prepared, its serialized transaction submitted under the transfer's id,
 * and the status then asked for by signature. The steps that post share one helper, while status
 * and recipient statistics are plain reads.
 */
import type { PreparedTransfer } from '@/wallet/transfer-transaction'
import { apiFetch } from './client/http'
import { withQuery } from './with-query'

/** Amounts are decimal texts in whole tokens, such as "12.5". */
export type TransferRequest = {
  recipientAddress: string
  amount: string
  token: string
  recipientUsername?: string
  memo?: string
}

export type ResolvedRecipient = { recipientAddress: string; recipientUsername?: string }

export type TransferStatus = {
  /** "completed", "failed" and "refunded" are final. */
  status: string
  /** Counts more than the status. */
  confirmed: boolean
  error?: string
}

export type RecipientStats = Record<'sent' | 'received', { token: string; amount: string }[]>

export type RecipientStatsQuery = { userId?: string; username?: string; address?: string; contactId?: string }

/**
 * `JSON.stringify` leaves out fields that are `undefined`, and `prepareTransfer` relies on this to
 * drop an empty memo or username. The step goes into the path unencoded, so it must be a fixed
 * word.
 */
const post = <T>(step: string, request: object) => apiFetch<T>(`/api/v1/transfers/${step}`, { method: 'POST', body: JSON.stringify(request) })

/** The tag without "@". */
export const resolveRecipient = (recipient: { solanaAddress: string } | { username: string }): Promise<ResolvedRecipient> => post('resolve', recipient)

/** What is empty stays out. */
export const prepareTransfer = ({ recipientUsername, memo, ...request }: TransferRequest): Promise<PreparedTransfer> =>
  post('prepare', { ...request, recipientUsername: recipientUsername || undefined, memo: memo || undefined })

/**
 * The id ties the transaction to what was prepared. The signature in the answer is what
 * `getTransferStatus` takes.
 */
export const submitTransfer = (transfer: { transferId: string; serializedTransaction: string }): Promise<{ signature: string; status: string }> =>
  post('submit', transfer)

/**
 * Encoded so that the signature stays one part of the path: "a?b" is sent as "a%3Fb" and does not
 * begin a query.
 */
export const getTransferStatus = (signature: string): Promise<TransferStatus> => apiFetch(`/api/v1/transfers/status/${encodeURIComponent(signature)}`)

/**
 * Naming the four fields fixes their order and keeps others out of the address. `withQuery` skips
 * those that are absent or empty.
 */
export const getRecipientStats = ({ userId, username, address, contactId }: RecipientStatsQuery): Promise<RecipientStats> =>
  apiFetch(withQuery('/api/v1/transfers/recipient-stats', { userId, username, address, contactId }))
