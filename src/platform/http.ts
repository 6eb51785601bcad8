export type HttpRequest = { method?: string; headers?: Record<string, string>; body?: string; signal?: AbortSignal }
export type HttpAnswer = { status: number; statusText: string; text: string }

/** One exchange. An abort fails as the platform words it, a broken connection with the same words on all of them. */
export async function exchangeHttp(url: string, request: HttpRequest): Promise<HttpAnswer> {
  try {
    const response = await fetch(url, request)
    return { status: response.status, statusText: response.statusText, text: await response.text() }
  } catch (error) {
    throw request.signal?.aborted ? error : new TypeError('Network request failed', { cause: error })
  }
}

export const isSuccess = (status: number): boolean => status >= 200 && status <= 299
