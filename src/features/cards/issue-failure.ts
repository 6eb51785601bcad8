import { ApiError } from '@/api'

/** Why the backend refused to issue or unlock a card. */
export type CardIssueFailure = { kind: 'limit'; cardLimit: number } | { kind: 'rateLimited'; retryAfterSeconds: number } | { kind: 'agreements' | 'kyc' | 'other' }

const numberOr = (fallback: number, value: unknown): number => (typeof value === 'number' ? value : fallback)

export function resolveCardIssueFailure(error: unknown): CardIssueFailure {
  const body = (error instanceof ApiError ? Object(error.body) : {}) as Record<string, unknown>
  if (body.reason === 'card_limit_reached') return { kind: 'limit', cardLimit: numberOr(1, body.cardLimit) }
  if (body.reason === 'card_issue_rate_limited') return { kind: 'rateLimited', retryAfterSeconds: numberOr(0, body.retryAfterSeconds) }
  if (Array.isArray(body.missingAgreements)) return { kind: 'agreements' }
  return { kind: typeof body.applicationStatus === 'string' ? 'kyc' : 'other' }
}

/** How many cards may be in use; null when the error says something else. */
export function readCardLimitReached(error: unknown): { cardLimit: number } | null {
  const failure = resolveCardIssueFailure(error)
  return failure.kind === 'limit' ? { cardLimit: failure.cardLimit } : null
}
