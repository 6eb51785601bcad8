const PHASES = ['loading', 'reviewing', 'ready', 'submitting', 'completed'] as const

export type TermsPage = {
  phase: (typeof PHASES)[number]
  /** The last acceptance did not go through. */
  hasFailed: boolean
  /** Null: not heard of yet. */
  isSilent: boolean | null
}

export type TermsEvent = { does: 'say'; state?: unknown; error?: unknown } | { does: 'stay silent' }

export const FRESH_PAGE: TermsPage = { phase: 'loading', hasFailed: false, isSilent: null }

const AFTER_ERROR: Partial<Record<string, TermsPage['phase']>> = { acceptance_failed: 'ready', acceptance_not_ready: 'reviewing' }

/** The page alone knows how far the acceptance is. Completed, it is done with. */
export function nextTermsPage(now: TermsPage, event: TermsEvent): TermsPage {
  if (now.phase === 'completed') return now
  if (event.does === 'stay silent') return { ...now, isSilent: now.isSilent ?? true }

  const heard = { ...now, isSilent: false }
  const { state, error } = event
  if (state === 'error') {
    return { ...heard, phase: AFTER_ERROR[String(error)] ?? 'loading', hasFailed: now.hasFailed || error === 'acceptance_failed' }
  }
  const phase = PHASES.find((one) => one === state)
  return phase ? { ...heard, phase, hasFailed: now.hasFailed && phase !== 'submitting' } : heard
}

/** What the page's script has sent, if anything. */
export function readTermsMessage(text: string): TermsEvent | null {
  try {
    const message = JSON.parse(text)
    return { does: 'say', state: message?.data?.state, error: message?.data?.error }
  } catch {
    return null
  }
}
