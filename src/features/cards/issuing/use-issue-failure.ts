/*
 * Turns a failed order into a message and, once the toast has had its time, hands the kind of
 * failure to the caller. Limits get their own words with a number in them; the other kinds go to
 * the general error display.
 */
import { useEffect, useEffectEvent } from 'react'
import { showError } from '@/failures'
import { useTranslation } from '@/i18n'
import { toast, TOAST_DURATION_MS } from '@/ui'
import { resolveCardIssueFailure, type CardIssueFailure } from '../issue-failure'

/**
 * Rounded up, so nobody is sent back too early: 5400 seconds become 2 hours, and 0 becomes 1.
 */
const hoursFrom = (seconds: number): number => Math.max(1, Math.ceil(seconds / 3600))

/** Says why there is no card, and leads on once that could be read. */
export function useIssueFailure(error: unknown, onRead: (kind: CardIssueFailure['kind']) => void): void {
  const { t } = useTranslation()
  // Callers may pass a new function on each render without starting the toast and the timer again.
  const leadOn = useEffectEvent(onRead)
  useEffect(() => {
    if (!error) return
    const failure = resolveCardIssueFailure(error)
    const say = (text: string) => toast.show(text, { tone: 'error', restart: true })
    if (failure.kind === 'limit') say(t('cards.errors.cardLimitReached', { count: failure.cardLimit }))
    else if (failure.kind === 'rateLimited') say(t('cards.errors.issueRateLimited', { count: hoursFrom(failure.retryAfterSeconds) }))
    else showError(error)
    const timer = setTimeout(() => leadOn(failure.kind), TOAST_DURATION_MS)
    // Whoever leaves earlier is not led on afterwards.
    return () => clearTimeout(timer)
  }, [error, t])
}
