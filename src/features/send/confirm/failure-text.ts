import { inWords, type Explanation } from '@/failures'
import type { TextKey, TranslateFn } from '@/i18n'

/** These say themselves what to do. */
const WITH_ADVICE: TextKey[] = [
  'dynamic.errors.networkError',
  'dynamic.errors.rateLimited',
  'dynamic.errors.transactionFailed',
  'dynamic.errors.transferAlreadySubmitted',
  'dynamic.errors.transferExpired',
  'fiat.errors.retryLater',
  'send.card.swapPending',
  'send.card.topUpIncomplete',
  'swap.errors.broadcastUnavailable',
  'swap.errors.quoteExpired',
  'swap.errors.rateLimited',
  'swap.errors.simulationFailed',
  'swap.errors.sponsorUnavailable',
]

/** The backend's own words are English in every language. */
const hasAdvice = (why: Explanation): boolean => (why.key ? WITH_ADVICE.includes(why.key) : /try again/i.test(why.plain))

/** What a page tells below "Something went wrong". */
export function failureText(why: Explanation, t: TranslateFn): string {
  const again = t('send.confirm.error.subtitle')
  if (why.key === 'dynamic.errors.unknown') return again
  return hasAdvice(why) ? inWords(why, t) : `${inWords(why, t)}\n${again}`
}
