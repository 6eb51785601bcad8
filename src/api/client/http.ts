import { exchangeHttp, isSuccess, type HttpRequest } from '@/platform/http'
import { logLine, logWarning } from '@/platform/log'
import { settings } from '@/platform/settings'
import { dynamicClient } from '@/wallet/client'
import { noteUnauthorized, reportSessionStuck } from '@/wallet/session-telemetry'
import { ApiError, outlineOf, readMessage } from './api-error'
import { currentSession, withinSession } from '../session-counter'
import { readAgainWithNextToken } from './late-token'
import { fireSessionExpired } from './session-expiry'
import { authHeaders, hasEverHadToken, missingToken, readAuthToken, refreshToken, summarizeToken, waitForFreshToken } from './session-token'
import { secondsLeft } from './token-age'
import { withoutNulls } from './without-nulls'

/** `headers` are laid over the client's own; `body` is JSON text. */
export type ApiRequestInit = HttpRequest

export const apiUrl = (path: string): string => settings.apiUrl + path

/** Asks the backend. `path` begins with "/api/v1/"; an empty answer is null. */
export const apiFetch = <T>(path: string, init?: ApiRequestInit): Promise<T> => withinSession(() => outlastingFetch(path, init))

/** The same where the backend's own answer counts, even if the person has signed out before it comes. */
export const outlastingFetch = <T>(path: string, init?: ApiRequestInit): Promise<T> => request(settings.apiUrl, path, init)

/** Asks the referral service, whose base already ends in "/api/v1". */
export const referralFetch = <T>(path: string, init?: ApiRequestInit): Promise<T> => withinSession(() => request(settings.referralUrl, path, init))

/** `sentWith` is the token that went with the request. */
type Answer = { status: number; statusText: string; body: unknown; sentWith: string | undefined }

async function request<T>(base: string, path: string, init: ApiRequestInit = {}): Promise<T> {
  const session = currentSession()
  await waitForFreshToken()
  if (!readAuthToken()) throw withoutToken(path)

  const first = await exchange(base, path, init)
  const { status, statusText, body } = first.status === 401 && session === currentSession() ? await afterUnauthorized(first, session, base, path, init) : first
  if (!isSuccess(status)) throw new ApiError(status, readMessage(body, statusText), body, path)
  return body as T
}

function withoutToken(path: string): ApiError {
  const hadToken = hasEverHadToken()
  const dead = hadToken && dynamicClient.sdk.loaded && !dynamicClient.auth.authenticatedUser
  logWarning(`[api] ${path} — no Dynamic token (dead session: ${dead})`)
  if (dead) fireSessionExpired('dead_session', { path, hadToken })
  else readAgainWithNextToken()
  return missingToken()
}

/** Renews the token and sends once more, unless the server has revoked the session. */
async function afterUnauthorized(first: Answer, session: number, base: string, path: string, init: ApiRequestInit): Promise<Answer> {
  const token = summarizeToken()
  noteUnauthorized(path, { ...token, revoked: isRevokedSession(first.body), message: readMessage(first.body, '') })
  logWarning(`[api] 401 on ${path} — token claims:`, token)
  if (isRevokedSession(first.body)) {
    signOutRevoked(path, token, first.body)
    return first
  }

  logWarning(`[api] refreshing token and retrying ${path} once`)
  // Another request's refresh may have ended while this one was still on its way.
  const refreshed = readAuthToken() !== first.sentWith || (await refreshToken())
  if (session !== currentSession()) return first
  const second = await exchange(base, path, init)
  if (second.status !== 401 || session !== currentSession()) return second

  const revoked = isRevokedSession(second.body)
  noteUnauthorized(path, { retry: true, refreshed, revoked, message: readMessage(second.body, ''), secondsLeft: secondsLeft(readAuthToken()) })
  const details = { path, token, answer: outlineOf(second.body) }
  if (revoked) {
    signOutRevoked(path, token, second.body)
  } else if (refreshed) {
    logWarning(`[api] still 401 after refresh on ${path} — session is dead, signing out`)
    fireSessionExpired('unauthorized_after_refresh', details)
  } else {
    logWarning(`[api] 401 on ${path} but refresh failed — keeping session, will retry`)
    reportSessionStuck('unauthorized_refresh_failed', details)
    readAgainWithNextToken(second.sentWith)
  }
  return second
}

function signOutRevoked(path: string, token: object, body: unknown): void {
  logWarning(`[api] 401 on ${path} — server revoked the session, signing out`)
  fireSessionExpired('session_revoked', { path, token, answer: outlineOf(body) })
}

function isRevokedSession(body: unknown): boolean {
  const { reason, reauthenticate } = (body ?? {}) as { reason?: unknown; reauthenticate?: unknown }
  return reason === 'session_revoked' || reauthenticate === true
}

/** One request and its answer. The token is read here, since the second send needs the one that the refresh brought. */
async function exchange(base: string, path: string, init: ApiRequestInit): Promise<Answer> {
  const method = init.method ?? 'GET'
  const sentWith = readAuthToken()
  const headers = { 'Content-Type': 'application/json', ...authHeaders(), ...init.headers }
  logLine(`[api] → ${method} ${path}`, `| jwt exp in ${secondsLeft(sentWith)}s`)
  const start = Date.now()
  const { status, statusText, text } = await exchangeHttp(base + path, { ...init, headers })
  const line = `[api] ← ${status} ${method} ${path} (${Date.now() - start}ms)`
  const body = parse(text, () => {
    logWarning(`${line} non-JSON body`, outlineOf(text))
    return new ApiError(status, `${status} ${statusText}`, text, path)
  })
  if (isSuccess(status)) logLine(line)
  else logWarning(line, outlineOf(body))
  return { status, statusText, body, sentWith }
}

function parse(text: string, failure: () => ApiError): unknown {
  if (!text) return null
  try {
    return withoutNulls(JSON.parse(text))
  } catch {
    throw failure()
  }
}
