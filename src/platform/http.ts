import { endsWithin } from './ends-within'

export type HttpRequest = { method?: string; headers?: Record<string, string>; body?: string; signal?: AbortSignal }
export type HttpAnswer = { status: number; statusText: string; text: string }

/** Then nobody knows any more whether a request was carried out. */
export const REQUEST_LOST_AFTER_MS = 60_000
const FILE_LOST_AFTER_MS = 300_000

const connectionLost = (cause?: unknown) => new TypeError('Network request failed', { cause })

/** What takes longer counts as a broken connection. The work itself may go on. */
export async function lostAfter<T>(ms: number, work: Promise<T>): Promise<T> {
  if (await endsWithin(ms, work)) return work
  throw connectionLost()
}

/** For what sends a file. */
export const withFile = <T>(work: Promise<T>): Promise<T> => lostAfter(FILE_LOST_AFTER_MS, work)

/** One exchange. An abort fails as the platform words it, a broken connection with the same words on all of them. */
export async function exchangeHttp(url: string, { signal, ...request }: HttpRequest): Promise<HttpAnswer> {
  const limit = new AbortController()
  const abort = () => limit.abort()
  if (signal?.aborted) abort()
  signal?.addEventListener('abort', abort)
  const timer = setTimeout(abort, REQUEST_LOST_AFTER_MS)
  try {
    const response = await fetch(url, { ...request, signal: limit.signal })
    return { status: response.status, statusText: response.statusText, text: await response.text() }
  } catch (error) {
    throw signal?.aborted ? error : connectionLost(error)
  } finally {
    clearTimeout(timer)
    signal?.removeEventListener('abort', abort)
  }
}

export const isSuccess = (status: number): boolean => status >= 200 && status <= 299
