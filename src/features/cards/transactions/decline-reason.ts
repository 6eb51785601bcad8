/*
 * Turns the reason for a declined payment into the key of a translated text. The table lists codes
 * by text and is turned round once, on loading, so each lookup is a single step.
 */
import type { TextKey } from '@/i18n'

/**
 * For a reason that is missing or empty, unlike one that is there but not in the table.
 */
const UNKNOWN: TextKey = 'cards.txnDetails.declined.unknown'

/** What the issuer's codes say, in few words. */
const CODES = {
  insufficientFunds: 'insufficient_funds insufficient_balance insufficient_collateral spending_power_exceeded account_credit_limit_exceeded',
  limitExceeded: 'limit_exceeded spending_limit_exceeded card_spending_limit_exceeded velocity_limit_exceeded',
  cardLocked: 'card_locked card_suspended card_inactive card_not_activated',
  cardClosed: 'card_canceled card_cancelled',
  cardExpired: 'card_expired expired_card',
  wrongPin: 'incorrect_pin invalid_pin',
  wrongSecurityCode: 'incorrect_cvv invalid_cvc invalid_cvv',
  merchantBlocked: 'merchant_blocked restricted_merchant',
  onlineDisabled: 'online_payments_disabled',
  suspectedFraud: 'suspected_fraud fraud',
}

/**
 * A Map finds only what was put in. With a plain object, a reason like "constructor" would hit an
 * inherited property.
 */
const keyByCode = new Map(
  (Object.keys(CODES) as (keyof typeof CODES)[]).flatMap((name) => CODES[name].split(' ').map((code) => [code, `cards.txnDetails.declined.${name}` as TextKey] as const)),
)

/** None for a code without words of its own. However it is written: "Card-Locked" is "card_locked". */
export function cardDeclineReasonKey(reason: string | null | undefined): TextKey | undefined {
  // Trimming comes first, or " Card-Locked " would become "_card_locked_" and match nothing. A run
  // of spaces or hyphens becomes one underscore.
  return reason
    ? keyByCode.get(
        reason
          .trim()
          .toLowerCase()
          .replace(/[\s-]+/g, '_'),
      )
    : UNKNOWN
}
