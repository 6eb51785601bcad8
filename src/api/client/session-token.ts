import { endsWithin } from '@/platform/ends-within'
import { logLine, logWarning } from '@/platform/log'
import { nextAuthEvent } from '@/wallet/auth-event'
import { dynamicClient } from '@/wallet/client'
import { noteSessionTrouble } from '@/wallet/session-telemetry'
import { withinSession } from '../session-counter'
import { ApiError } from './api-error'
import { noteLiveToken } from './session-expiry'
import { hasJustCome, readClaims, secondsLeft } from './token-age'

const SERVICE_READY_TIMEOUT_MS = 10000
const LOOKS_FOR_TOKEN = 10
const LOOK_EVERY_MS = 200
const REFRESH_MARGIN_S = 30
const REFRESH_TIMEOUT_MS = 8000
const REFRESH_LOST_AFTER_MS = 60000
const TOKEN_EVENT_TIMEOUT_MS = 500

const pause = (ms: number) => new Promise<void>((resolve) => setTimeout(resolve, ms))

let hadToken = false
export const hasEverHadToken = (): boolean => hadToken

export function readAuthToken(): string | undefined {
  const token = dynamicClient.auth.token
  if (!token) return undefined
  hadToken = true
  noteLiveToken(token)
  return token
}

export function authHeaders(): { Authorization: string } {
  const token = readAuthToken()
  if (token) return { Authorization: `Bearer ${token}` }
  logWarning('[api] no Dynamic auth token (dynamicClient.auth.token is empty)')
  throw missingToken()
}

export const missingToken = () => new ApiError(401, 'Missing Dynamic access token', null)

/** What reports may tell of the current token. */
export function summarizeToken() {
  const token = readAuthToken()
  const { exp, iat, iss, aud, environmentId, environment_id } = readClaims(token)
  const left = secondsLeft(token)
  return { exp, iat, secondsLeft: left, expired: left !== undefined && left <= 0, iss, aud, environmentId: environmentId ?? environment_id }
}

let serviceReady: Promise<void> | undefined

/** Gives the service time to start and to restore the session. Never fails; there may be no token afterwards. */
async function waitForAuthToken(): Promise<void> {
  if (readAuthToken()) return
  if (!dynamicClient.sdk.loaded) {
    serviceReady ??= dynamicClient.sdk.waitForReady()
    await endsWithin(SERVICE_READY_TIMEOUT_MS, serviceReady)
  }
  for (let look = 0; look < LOOKS_FOR_TOKEN; look += 1) {
    if (readAuthToken()) return
    await pause(LOOK_EVERY_MS)
  }
}

let refreshInFlight: Promise<boolean> | undefined

/**
 * Resolves to whether the refresh worked. The time limit ends the waiting, not the refresh: until the service itself
 * has answered, everybody who asks gets the same result and no second refresh starts. One that went with the service's
 * web app never ends, though, and would lock the person out for good.
 */
export function refreshToken(): Promise<boolean> {
  if (refreshInFlight) return refreshInFlight
  const refreshed = refresh()
  refreshInFlight = withinLimit(refreshed)
  void endsWithin(REFRESH_LOST_AFTER_MS, refreshed).then(() => (refreshInFlight = undefined))
  return refreshInFlight
}

async function refresh(): Promise<boolean> {
  const before = dynamicClient.auth.token
  try {
    await dynamicClient.auth.refreshUser()
  } catch (error) {
    logWarning('[api] token refresh failed', error)
    noteSessionTrouble('token_refresh_failed', error)
    return false
  }
  if (dynamicClient.auth.token === before) await nextAuthEvent('tokenChanged', TOKEN_EVENT_TIMEOUT_MS)
  const token = readAuthToken()
  const left = secondsLeft(token)
  if (token === (before || undefined)) {
    logWarning('[api] refreshUser did NOT rotate the JWT — token unchanged')
    noteSessionTrouble('token_not_rotated', left ?? null)
  } else {
    logLine('[api] token refreshed, exp in', left, 's')
  }
  return true
}

async function withinLimit(refreshed: Promise<boolean>): Promise<boolean> {
  if (await endsWithin(REFRESH_TIMEOUT_MS, refreshed)) return refreshed
  logWarning(`[api] token refresh still pending after ${REFRESH_TIMEOUT_MS}ms — proceeding`)
  noteSessionTrouble('token_refresh_timeout', REFRESH_TIMEOUT_MS)
  return false
}

/** The one wait before any request, also while the app starts. */
export const waitForFreshToken = (): Promise<void> => withinSession(() => waitForAuthToken().then(ensureFreshAuthToken))

/** Renews a token that is about to expire. A refresh that fails or takes too long does not make this fail. */
export async function ensureFreshAuthToken(): Promise<void> {
  const token = readAuthToken()
  const left = secondsLeft(token)
  if (token && left !== undefined && left < REFRESH_MARGIN_S && !hasJustCome(token)) {
    logWarning(`[api] token exp in ${left}s — refreshing before request`)
    await refreshToken()
  } else if (!token && dynamicClient.auth.authenticatedUser) {
    await refreshToken()
  }
}
