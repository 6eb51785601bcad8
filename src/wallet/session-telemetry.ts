/*
 * Reports sessions that end or hang without the person's wish, together with what may have caused
 * it. Troubles are noted as they happen and sent along only if a sign-out follows within two
 * minutes. Listeners on the wallet service and a wrapper around console.log feed this state, and
 * other code adds its own reasons and troubles. A sign-out by the app has to be announced first
 * through markOwnLogout, or it is reported like a lost session.
 */
import { addBreadcrumb, reportMessage } from '@/platform/crash-reports'
import { withoutSecrets } from '@/platform/log'
import { dynamicClient } from './client'

export type LogoutReason = 'dynamic_logged_out' | 'boot_timeout' | 'onboarding_reverted' | 'session_revoked' | 'unauthorized_after_refresh' | 'dead_session'

export type SessionStuckKind = 'boot_no_session' | 'unauthorized_refresh_failed'

type SessionTroubleKind =
  | 'token_not_rotated'
  | 'token_refresh_failed'
  | 'token_refresh_timeout'
  | 'user_restore_failed'
  | 'wallet_create_failed'
  | 'webview_load_failed'
  | 'dynamic_wallet_not_found'

/**
 * The detail is already masked and shortened when it is stored here.
 */
type SessionTrouble = { kind: SessionTroubleKind; detail: string; at: number }
type Details = Record<string, unknown>

const SAME_LOGOUT_MS = 5000
const TROUBLE_COUNTS_MS = 120000
const SAME_STUCK_MS = 60000
const DETAIL_LENGTH = 300
const WALLET_NOT_FOUND = 'Wallet not found for verified credential'

const loadedAt = Date.now()
let signsOutItself = false
/**
 * A token that is there on load counts too, as no event need follow for it. Once true it stays
 * true, so a sign-out still counts when the token went first.
 */
let hadSession = Boolean(dynamicClient.auth.token)
/**
 * Holds the last logout that was reported. Repeats that are dropped leave its time alone: with one
 * every 4 seconds, those at 0 and 8 go out and the one at 4 does not.
 */
let lastLogout: { reason: LogoutReason; at: number } | undefined
let lastTrouble: SessionTrouble | undefined
const lastStuck = new Map<SessionStuckKind, number>()

/**
 * A function, so that each report reads the state of its own moment. User and token go out as yes
 * or no, not as values.
 */
const sdkState = () => ({
  sdkLoaded: dynamicClient.sdk.loaded,
  sdkError: dynamicClient.sdk.error?.message,
  hasUser: Boolean(dynamicClient.auth.authenticatedUser),
  hasToken: Boolean(dynamicClient.auth.token),
  uptimeMs: Date.now() - loadedAt,
})

/** Tells why somebody lost the session without asking for it. */
export function reportLogout(reason: LogoutReason, details: Details = {}): void {
  const now = Date.now()
  // Stands before lastLogout is written, so a silenced reason does not hold back a later real one.
  if (signsOutItself) return
  if (lastLogout?.reason === reason && now - lastLogout.at < SAME_LOGOUT_MS) return
  lastLogout = { reason, at: now }
  const trouble = lastTrouble && now - lastTrouble.at < TROUBLE_COUNTS_MS ? lastTrouble : null
  const kind = trouble?.kind ?? 'none'
  reportMessage(`Auto sign-out: ${reason}`, {
    level: 'warning',
    tags: { logout_reason: reason, logout_trouble: kind },
    fingerprint: ['logout', reason, kind],
    extra: { ...details, trouble, ...sdkState() },
  })
}

/** Tells of a session that hangs without being lost. */
export function reportSessionStuck(kind: SessionStuckKind, details: Details = {}): void {
  const now = Date.now()
  // A kind not yet reported gives an infinite distance and passes. Each kind has its own time, so
  // one does not hold back the other.
  if (now - (lastStuck.get(kind) ?? -Infinity) < SAME_STUCK_MS) return
  lastStuck.set(kind, now)
  reportMessage(`Session stuck: ${kind}`, {
    level: 'warning',
    tags: { session_stuck: kind },
    fingerprint: ['session-stuck', kind],
    extra: { ...details, ...sdkState() },
  })
}

/** Reports nothing by itself: the latest trouble explains a sign-out that follows soon. */
export function noteSessionTrouble(kind: SessionTroubleKind, detail?: unknown): void {
  lastTrouble = { kind, detail: shortText(detail), at: Date.now() }
}

/**
 * Leaves a trace for later reports, without becoming the trouble that explains a sign-out.
 */
export function noteUnauthorized(path: string, data: Details): void {
  addBreadcrumb({ category: 'api.401', level: 'warning', message: `401 ${path}`, data })
}

/** To be called first when the app signs out itself: no reason gets through until somebody signs in again. */
export function markOwnLogout(): void {
  signsOutItself = true
}

function shortText(detail: unknown): string {
  const text = asText(detail)
  // Half a token no longer looks like one, so it is masked before the cut.
  return String(withoutSecrets(text)).slice(0, DETAIL_LENGTH)
}

function asText(detail: unknown): string {
  if (detail instanceof Error) return `${detail.name}: ${detail.message}`
  if (typeof detail !== 'object' || detail === null) return String(detail)
  try {
    // Circular objects and BigInt values make stringify throw, and some values give undefined.
    // Both end as an empty text, so noting a trouble does not fail because of its detail.
    return JSON.stringify(withoutSecrets(detail)) ?? ''
  } catch {
    return ''
  }
}

function listen(): void {
  dynamicClient.auth.on('tokenChanged', (token) => {
    // A token that goes away changes nothing here; the loggedOut event decides whether a session
    // was lost.
    if (!token) return
    hadSession = true
    signsOutItself = false
  })
  dynamicClient.auth.on('loggedOut', (user) => {
    if (hadSession) reportLogout('dynamic_logged_out', { hadUser: Boolean(user) })
  })

  /* eslint-disable no-console -- the service's library tells of a lost wallet in the console alone */
  const write = console.log
  console.log = (...values: unknown[]) => {
    const line = values.find((value) => typeof value === 'string' && value.startsWith(WALLET_NOT_FOUND))
    if (line) noteSessionTrouble('dynamic_wallet_not_found', line)
    // Passes on the values as they came, whether or not one of them matched.
    write.apply(console, values)
  }
  /* eslint-enable no-console */
}

const runtime = globalThis as { __ulveraSessionTelemetryInstalled?: boolean }

// The flag sits on globalThis because a module that is evaluated again starts with new variables.
// Without it console.log would be wrapped a second time.
if (!runtime.__ulveraSessionTelemetryInstalled) {
  runtime.__ulveraSessionTelemetryInstalled = true
  listen()
}
