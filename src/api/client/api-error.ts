/** A failed answer of the backend or the referral service. A broken connection or an abort is none. */
export class ApiError extends Error {
  // Written out, since a release build renames classes and some readers go by the name alone.
  override readonly name = 'ApiError'

  /** People's data may stand in it. Private, so that logs and reports of the error pass over it. */
  readonly #body: unknown

  constructor(
    /** The HTTP status; 401 also when nobody was signed in and nothing was sent. */
    readonly status: number,
    message: string,
    body: unknown,
    /** What was asked for, where that is known. */
    readonly path?: string,
  ) {
    super(message)
    this.#body = body
  }

  /** Parsed JSON, the raw text of anything else, or null. */
  get body(): unknown {
    return this.#body
  }
}

/** Whoever asked has signed out since, so nobody is left to hear of it. */
export class SignedOutError extends ApiError {
  constructor() {
    super(401, 'The person who asked has signed out', null)
  }
}

export const isUnauthorized = (error: unknown): boolean => error instanceof ApiError && error.status === 401

/** The server has said no, and done nothing. After any other failure nobody knows. */
export const isRefusal = (error: unknown): boolean => error instanceof ApiError && error.status >= 400 && error.status < 500 && error.status !== 408

export const isRateLimited = (error: unknown): boolean => error instanceof ApiError && error.status === 429

/** The server's own words for people, if it has any. */
export function readMessage(body: unknown, fallback: string): string {
  const message = (body as { message?: unknown } | null)?.message
  return typeof message === 'string' ? message : fallback
}

/** What logs and reports may tell of an answer: never the values of its fields. */
export function outlineOf(body: unknown): object {
  if (typeof body === 'string') return { text: body.length }
  return { message: readMessage(body, ''), fields: Object.keys(Object(body)) }
}
