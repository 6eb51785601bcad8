import { lostAfter, REQUEST_LOST_AFTER_MS } from '@/platform/http'
import { logLine, logWarning } from '@/platform/log'
import { toDynamicRequestError } from './dynamic-error'

/** These wait for the person, who may take as long as they like. */
const WITHOUT_LIMIT = ['connectSocial', 'signInWithPasskey', 'registerPasskey']

/** Runs one operation of the authentication and wallet service; whatever goes wrong becomes a `DynamicRequestError`. */
export async function callDynamic<T>(operation: string, run: () => Promise<T>): Promise<T> {
  const start = Date.now()
  logLine(`[dynamic] → ${operation}`)
  try {
    const result = await (WITHOUT_LIMIT.includes(operation) ? run() : lostAfter(REQUEST_LOST_AFTER_MS, run()))
    logLine(`[dynamic] ✓ ${operation} (${Date.now() - start}ms)`)
    return result
  } catch (failure) {
    const error = toDynamicRequestError(failure, operation)
    const { code, apiCode, status, message } = error
    logWarning(`[dynamic] ✗ ${operation} failed (${Date.now() - start}ms)`, { code, apiCode, status, message, fields: Object.keys(Object(failure)) })
    throw error
  }
}
