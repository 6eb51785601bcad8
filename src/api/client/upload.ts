/*
 * Uploads a local file with the current token and, after a 401, refreshes and sends it once more.
 * Each step after a wait first compares the session count taken at the start, so that an upload
 * from before a sign-out neither goes out again nor ends the next session.
 */
import { isSuccess, withFile } from '@/platform/http'
import { logLine, logWarning } from '@/platform/log'
import { uploadFile, type UploadForm } from '@/platform/file-upload'
import { ApiError, outlineOf, readMessage } from './api-error'
import { apiUrl } from './http'
import { currentSession, withinSession } from '../session-counter'
import { fireSessionExpired } from './session-expiry'
import { authHeaders, refreshToken, waitForFreshToken } from './session-token'
import { withoutNulls } from './without-nulls'

/** Sends a local file to the backend as a form; `fallback` is the message of a refusal that has none. */
export const uploadWithAuth = <T>(...file: Parameters<typeof upload>): Promise<T> => withinSession(() => upload(...file))

async function upload<T>(address: string, path: string, form: UploadForm, fallback: string): Promise<T> {
  const session = currentSession()
  await waitForFreshToken()

  // Reads the token on each call, so the second send carries the refreshed one; with no token,
  // authHeaders throws before anything is sent.
  const send = async () => {
    const answer = await withFile(uploadFile(address, apiUrl(path), form, authHeaders()))
    logLine(`[api] ← ${answer.status} UPLOAD ${path}`)
    return answer
  }

  let answer = await send()
  if (answer.status === 401 && session === currentSession()) {
    logWarning(`[api] 401 on upload ${path} — refreshing token and retrying once`)
    // False does not stop the second send; it only keeps another 401 from ending the session.
    const refreshed = await refreshToken()
    if (session === currentSession()) {
      answer = await send()
      if (answer.status === 401 && refreshed && session === currentSession()) {
        fireSessionExpired('unauthorized_after_refresh', { path, upload: true, answer: outlineOf(parsed(answer.body)) })
      }
    }
  }

  const body = parsed(answer.body)
  if (isSuccess(answer.status)) return body as T
  logWarning(`[api] upload ${path} failed`, answer.status, outlineOf(body))
  throw new ApiError(answer.status, readMessage(body, fallback), body)
}

/**
 * Text that is not JSON is returned as it stands, so a 200 with "stored" succeeds and a 500 with
 * "oops" gets the fallback message.
 */
function parsed(text: string): unknown {
  if (!text) return null
  try {
    return withoutNulls(JSON.parse(text))
  } catch {
    return text
  }
}
