/**
 * Turns whatever a call to the service throws into one error type with a code that the app can
 * translate. The thrown value is flattened into a `Failure`, then the rules are tried from the
 * top; if none fits, the operation gives the code, and 'unknown' is the last resort. An error
 * converted earlier passes through unchanged. The code type and the translation keys are derived
 * from this list, so a new code starts here.
 */
export const DYNAMIC_ERROR_CODES = [
  'unauthorized',
  'rateLimited',
  'invalidOtp',
  'verifyOtpFailed',
  'sendOtpFailed',
  'invalidEmail',
  'invalidPhone',
  'tagTaken',
  'emailTaken',
  'phoneTaken',
  'socialAuthCancelled',
  'socialAuthFailed',
  'redirectNotWhitelisted',
  'passkeyNotFound',
  'passkeyCancelled',
  'passkeyFailed',
  'updateUserFailed',
  'refreshUserFailed',
  'logoutFailed',
  'projectSettingsFailed',
  'networkError',
  'insufficientFunds',
  'transactionFailed',
  'walletNotFound',
  'unknown',
] as const

export type DynamicErrorCode = (typeof DYNAMIC_ERROR_CODES)[number]

type Description = {
  code: DynamicErrorCode
  operation: string
  message: string
  /** The HTTP status that the failure carried. */
  status?: number
  /** The service's own code. */
  apiCode?: string
  cause?: unknown
}

/** Every failure of a call into the authentication and wallet service. */
export class DynamicRequestError extends Error {
  // Written out, since a release build renames classes and some readers go by the name alone.
  override readonly name = 'DynamicRequestError'
  readonly code: DynamicErrorCode
  readonly operation: string
  readonly status?: number
  readonly apiCode?: string

  /** People's data may stand in it. Private, so that logs and reports of the error pass over it. */
  readonly #cause: unknown

  constructor({ code, operation, message, status, apiCode, cause }: Description) {
    // The cause is not handed to `Error`, which would store it as an own property that a logger
    // can find.
    super(message)
    this.#cause = cause
    this.code = code
    this.operation = operation
    this.status = status
    this.apiCode = apiCode
  }

  override get cause(): unknown {
    return this.#cause
  }
}

/** Where nothing more is known than what was tried. */
const DEFAULTS: [code: DynamicErrorCode, ...operations: string[]][] = [
  ['sendOtpFailed', 'sendEmailOtp', 'sendSmsOtp', 'resendEmailOtp', 'resendSmsOtp'],
  ['verifyOtpFailed', 'verifyEmailOtp', 'verifySmsOtp', 'verifyUserUpdateOtp'],
  ['socialAuthFailed', 'connectSocial'],
  ['passkeyFailed', 'signInWithPasskey', 'registerPasskey', 'getPasskeys', 'deletePasskey'],
  ['updateUserFailed', 'updateUser'],
  ['refreshUserFailed', 'refreshUser'],
  ['logoutFailed', 'logout'],
  ['projectSettingsFailed', 'getProjectSettings'],
  ['transactionFailed', 'findWallet', 'signTransferTransaction'],
]

const RATE_LIMIT_CODES = [
  'too_many_requests',
  'too_many_sms_verification_attempts',
  'too_many_email_verification_attempts',
  'too_many_verification_attempts',
  'lock_too_many_attempts',
]
const WRONG_CODE_CODES = [
  'wrong_email_verification_token',
  'wrong_sms_verification_token',
  'invalid_email_verification',
  'invalid_sms_verification',
  'invalid_verification',
  'mfa_invalid_code',
]
/**
 * Compared with the whole text, not searched for in it: 'dismiss' fits, 'It was cancelled' does
 * not.
 */
const CANCEL_WORDS = ['cancel', 'dismiss', 'cancelled', 'canceled']

/**
 * `text` keeps its case for the rate-limit pattern, which heeds it; `lower` serves the other text
 * checks.
 */
type Failure = { operation: string; status?: number; apiCode?: string; text: string; lower: string }

const hasCode =
  (...codes: string[]) =>
  ({ apiCode }: Failure) =>
    apiCode !== undefined && codes.includes(apiCode)
/**
 * The parts must be written in lower case, as they are looked for in the lowered text.
 */
const says =
  (...parts: string[]) =>
  ({ lower }: Failure) =>
    parts.some((part) => lower.includes(part))
const isPasskeyPrompt = ({ operation }: Failure) => operation === 'signInWithPasskey' || operation === 'registerPasskey'

/**
 * 'Bad ISO code' with 'invalid_sms_verification' gives 'invalidPhone' even for 'verifySmsOtp', as
 * that check comes first. Otherwise an operation starting with verify or resend yields
 * 'invalidOtp', while 'sendSmsOtp' yields 'verifyOtpFailed'.
 */
const wrongCode = ({ apiCode, operation, lower }: Failure): DynamicErrorCode => {
  if (apiCode === 'invalid_sms_verification' && /iso|country/.test(lower)) return 'invalidPhone'
  return /^(verify|resend)/.test(operation) ? 'invalidOtp' : 'verifyOtpFailed'
}

/** The first that fits decides, so the order is part of the meaning. */
const RULES: [fits: (failure: Failure) => boolean, code: DynamicErrorCode | ((failure: Failure) => DynamicErrorCode)][] = [
  [({ status }) => status === 401 || status === 403, 'unauthorized'],
  [isRateLimit, 'rateLimited'],
  [hasCode(...WRONG_CODE_CODES), wrongCode],
  [hasCode('custom_field_not_unique', 'custom_field_data_not_unique'), 'tagTaken'],
  [hasCode('invalid_email', 'invalid_email_address', 'email_cannot_be_null'), 'invalidEmail'],
  [hasCode('invalid_phone', 'missing_phone_number_or_email'), 'invalidPhone'],
  [hasCode('connect_error', 'social_account_already_exists'), 'socialAuthFailed'],
  [hasCode('passkey_not_found'), 'passkeyNotFound'],
  [hasCode('wallet_not_support_passkey', 'max_passkeys_per_user'), 'passkeyFailed'],
  [(failure) => isPasskeyPrompt(failure) && says('nocredentials')(failure), 'passkeyNotFound'],
  [(failure) => isPasskeyPrompt(failure) && says('cancel')(failure), 'passkeyCancelled'],
  [({ lower }) => CANCEL_WORDS.includes(lower), 'socialAuthCancelled'],
  [says('whitelisted deeplink', 'unauthorized_mobile_deeplink', 'redirecturl must be'), 'redirectNotWhitelisted'],
  [says('connectwithsocial rejected'), 'socialAuthFailed'],
  [says('network request failed', 'timeout'), 'networkError'],
  [(failure) => failure.operation === 'signTransferTransaction' && says('insufficient', 'no record of a prior credit')(failure), 'insufficientFunds'],
]

const MESSAGES_WITHOUT_TEXT: Partial<Record<DynamicErrorCode, string>> = { unauthorized: 'Unauthorized', rateLimited: 'Too many requests' }

export function toDynamicRequestError(error: unknown, operation: string): DynamicRequestError {
  // Keeps the code and operation of the inner step when calls are nested.
  if (error instanceof DynamicRequestError) return error
  const failure = readFailure(error, operation)
  // `{ status: 500 }` from 'logout' fits no rule and takes 'logoutFailed' from the defaults; from
  // 'sponsorTransaction', which has no default, it becomes 'unknown'.
  const rule = RULES.find(([fits]) => fits(failure))?.[1] ?? DEFAULTS.find(([, ...operations]) => operations.includes(operation))?.[0] ?? 'unknown'
  const code = typeof rule === 'function' ? rule(failure) : rule
  const { status, apiCode, text } = failure
  // `||` and not `??`, because a failure without words has an empty text, which must fall through
  // too: `{ status: 429 }` reads 'Too many requests'.
  const message = text || MESSAGES_WITHOUT_TEXT[code] || 'Dynamic request failed'
  return new DynamicRequestError({ code, operation, message, status, apiCode, cause: error })
}

/**
 * A converted error is judged by its code alone, a raw one by service code, status and text. So `{
 * status: 401, code: 'too_many_requests' }` counts while raw, but not once converted, since
 * 'unauthorized' wins there.
 */
export function isRateLimitError(error: unknown): boolean {
  if (error instanceof DynamicRequestError) return error.code === 'rateLimited'
  return isRateLimit(readFailure(error, ''))
}

/**
 * Statuses in the 4xx range that are no verdict on the password, such as a timeout or too many
 * tries.
 */
const PASSING = [401, 403, 408, 429]

/** The wallet has looked at a password and said no. */
export function isPasswordRefusal(error: unknown): boolean {
  const { status, lower } = readFailure(error, '')
  // A status settles it without a look at the text: 400 is a refusal, 429 and 500 are not,
  // whatever the message says.
  if (status !== undefined) return status >= 400 && status < 500 && !PASSING.includes(status)
  return /(wrong|invalid|incorrect) password/.test(lower)
}

export const getDynamicErrorCode = (error: unknown): DynamicErrorCode => toDynamicRequestError(error, 'updateUser').code

/** `operation` is what was tried, where the error does not tell. */
export const resolveDynamicErrorKey = (error: unknown, operation = 'updateUser'): `dynamic.errors.${DynamicErrorCode}` =>
  `dynamic.errors.${toDynamicRequestError(error, operation).code}`

function isRateLimit(failure: Failure): boolean {
  return hasCode(...RATE_LIMIT_CODES)(failure) || failure.status === 429 || /429|Too many requests/.test(failure.text)
}

function readFailure(error: unknown, operation: string): Failure {
  if (typeof error !== 'object' || error === null) {
    const text = String(error)
    return { operation, text, lower: text.toLowerCase() }
  }
  const { status, code, message, error: inner } = error as Record<string, unknown>
  // An empty record takes the place of a missing inner error, so the reads below need no check. An
  // `error` that is a plain string still counts as text.
  const nested = (typeof inner === 'object' && inner !== null ? inner : {}) as Record<string, unknown>
  // `{ error: { code: 'custom_field_not_unique', message: 'taken' } }` gives the text 'taken' and,
  // below, the inner code. Where both levels have a string code, the outer one wins.
  const text = [message, inner, nested.message].filter((part) => typeof part === 'string' && part).join(' ')
  return {
    operation,
    status: typeof status === 'number' ? status : undefined,
    apiCode: [code, nested.code].find((value) => typeof value === 'string') as string | undefined,
    text,
    lower: text.toLowerCase(),
  }
}
