import { apiFetch } from './http'

const LIMIT_MS = 15_000

/** Gives up sooner than other calls do, since people's total or their latest movements wait for what is read like this. */
export async function readBriefly<T>(path: string): Promise<T> {
  const limit = new AbortController()
  const timer = setTimeout(() => limit.abort(), LIMIT_MS)
  try {
    return await apiFetch<T>(path, { signal: limit.signal })
  } finally {
    clearTimeout(timer)
  }
}
