/** Why a step gives up. For code and logs, never for people. */
export type ErrorCode =
  | 'biometric_enroll_failed'
  | `card_${'not_fundable' | 'transfer_unavailable'}`
  | `card_topup_${'incomplete' | 'swap_pending'}`
  | `card_withdraw_${'amount_too_small' | 'incomplete' | 'swap_pending' | 'user_pays_gas_declined'}`
  | `collateral_withdraw_failed:${string}`
  | 'dynamic_sdk_not_ready'
  | `fiat_withdraw_signing_unsupported_kind:${string}`
  | 'missing_authenticated_user'
  | 'passcode_unavailable'
  | 'payment_outside_pay_once'
  | `swap_${'expired' | 'failed' | 'passcode_missing' | 'price_changed' | 'user_pays_gas_declined'}`
  | `transfer_${'already_submitted' | 'begun_anew' | 'failed' | 'refunded' | 'session_ended'}`
  | 'verification_pending'
  | `withdraw_${'failed' | 'refunded'}`
  | `${'card_withdraw' | 'fiat_withdraw' | 'swap'}_${'signature_missing' | 'sponsor_signature_missing' | 'wallet_locked' | 'wallet_not_found'}`

/** An error whose message is a code. */
export const CodedError: new (code: ErrorCode, options?: ErrorOptions) => Error = Error

/** What any other error says equals no code. */
export const codeOf = (error: unknown): ErrorCode | undefined => (error instanceof Error ? (error.message as ErrorCode) : undefined)
