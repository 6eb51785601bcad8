export type PageFailure = 'camera' | 'rendererGone' | 'generic'

/** "silent": it has loaded, but has not said a word yet. */
export type PageState = { is: 'loading' | 'silent' | 'open' } | { is: 'failed'; why: PageFailure }

/** What the page's script has sent. More of it is about the person, and stays there. */
export type PageMessage = { method: string; code: string | null }

export type PageEvent = ({ does: 'say' } & PageMessage) | { does: 'load' | 'fail to load' | 'die' | 'stay silent' | 'begin again' }

export const isPageError = ({ method }: PageMessage): boolean => method === 'idCheck.onError' || method === 'rain.pageError'

/** What becomes of a provider's page. Once it has failed, only a new beginning helps. */
export function nextPageState(now: PageState, event: PageEvent): PageState {
  if (event.does === 'begin again') return { is: 'loading' }
  if (now.is === 'failed') return now
  if (event.does === 'die') return { is: 'failed', why: 'rendererGone' }
  if (event.does === 'fail to load') return { is: 'failed', why: 'generic' }
  if (event.does === 'load') return now.is === 'loading' ? { is: 'silent' } : now
  if (event.does === 'say' && isPageError(event)) return { is: 'failed', why: event.code === 'camera-error' ? 'camera' : 'generic' }
  return now.is === 'open' ? now : { is: 'open' }
}

/** Pages may send anything. */
export function readPageMessage(text: string): PageMessage | null {
  try {
    const { method, code } = JSON.parse(text)
    return typeof method === 'string' && method ? { method, code: typeof code === 'string' ? code : null } : null
  } catch {
    return null
  }
}
