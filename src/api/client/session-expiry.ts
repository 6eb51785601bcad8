import { dynamicClient } from '@/wallet/client'
import { reportLogout, type LogoutReason } from '@/wallet/session-telemetry'

const NO_TOKEN = Symbol('no token')

let lastExpired: string | typeof NO_TOKEN | undefined
let handler: (() => unknown) | undefined

/** The one who signs the person out when the session is lost. If that fails, the next refusal asks again. */
export function setSessionExpiredHandler(next: (() => unknown) | null | undefined): void {
  handler = next ?? undefined
}

/** Another token than the lost one: somebody may lose the session again. */
export function noteLiveToken(token: string): void {
  if (token !== lastExpired) lastExpired = undefined
}

/** Many requests fail on one token; together they start one sign-out. */
export function fireSessionExpired(reason: LogoutReason, details: Record<string, unknown>): void {
  const current = dynamicClient.auth.token || NO_TOKEN
  if (current === lastExpired) return
  lastExpired = current
  // The report goes first: the handler marks the sign-out as the app's own, which silences every reason.
  reportLogout(reason, details)
  Promise.resolve(handler?.()).catch(() => {
    if (lastExpired === current) lastExpired = undefined
  })
}
