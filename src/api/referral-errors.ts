/** What the referral service tells about a refusal; other backends use some of the same fields. */
function fields(error: unknown): Record<string, unknown> {
  // A thrown value need not be an object: for null or undefined the optional chaining gives
  // undefined instead of failing.
  const body = (error as { body?: unknown } | null | undefined)?.body
  // A body of plain text or null becomes an empty object, so the readers below can take fields out
  // of it without a check of their own.
  return typeof body === 'object' && body !== null ? (body as Record<string, unknown>) : {}
}

const text = (value: unknown): string | null => (typeof value === 'string' ? value : null)

/**
 * The type and the lookup in `readReferralCodeRejection` both come from this list, so a new code
 * is added here alone.
 */
const CODE_REJECTIONS = ['unknown_code', 'self_referral', 'already_bound', 'partner_locked'] as const
export type ReferralCodeRejection = (typeof CODE_REJECTIONS)[number]

/**
 * Hands on whatever text stands there, also one that is not in `CODE_REJECTIONS`: "moon" is "moon"
 * here, but null in `readReferralCodeRejection`.
 */
export const readRejection = (error: unknown): string | null => text(fields(error).rejection)

/** Why an access code was refused. */
export const readReferralCodeRejection = (error: unknown): ReferralCodeRejection | null => CODE_REJECTIONS.find((rejection) => rejection === readRejection(error)) ?? null

export const readReferralErrorCode = (error: unknown): string | null => text(fields(error).code)

export const isReferralUnavailable = (error: unknown): boolean => readReferralErrorCode(error) === 'referral_unavailable'

export function readBlockers(error: unknown): string[] {
  const { blockers } = fields(error)
  return Array.isArray(blockers) ? blockers : []
}

export const isBlocked = (error: unknown, blocker: string): boolean => readBlockers(error).includes(blocker)

export function readRetryAfterSeconds(error: unknown): number | null {
  const { retryAfterSeconds } = fields(error)
  // Zero stays 0, so callers must compare with null to tell "no wait" from "not told".
  return typeof retryAfterSeconds === 'number' ? retryAfterSeconds : null
}
