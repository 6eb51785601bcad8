import { ApiError, readRetryAfterSeconds, readSwapError } from '@/api'
import { changedPrice, explainSwapError, resolveSwapErrorMessage } from '@/features/swap'
import { inWords, type Explanation } from '@/failures'
import type { TextKey, TranslateFn } from '@/i18n'
import { codeOf, type ErrorCode } from '@/platform/coded-error'

type Texts = ReadonlyMap<ErrorCode | undefined, TextKey>

const WITHDRAW_TEXTS: Texts = new Map([
  ['card_withdraw_user_pays_gas_declined', 'send.card.withdrawGasDeclined'],
  ['card_withdraw_incomplete', 'send.card.withdrawIncomplete'],
  ['card_withdraw_swap_pending', 'send.card.withdrawSwapPending'],
])

const TOP_UP_TEXTS: Texts = new Map([
  ['card_topup_incomplete', 'send.card.topUpIncomplete'],
  ['card_topup_swap_pending', 'send.card.swapPending'],
])

/** After these, a part of the way is done, and the same task finishes it. */
const RESUMABLE: (ErrorCode | undefined)[] = ['card_withdraw_incomplete', 'card_withdraw_swap_pending', 'card_topup_incomplete', 'card_topup_swap_pending']

export const isResumable = (error: unknown): boolean => RESUMABLE.includes(codeOf(error))

export const isSpendingPowerError = (error: unknown) => error instanceof ApiError && error.status === 400 && /spending\s*power/i.test(error.message)

export function resolveCardWithdrawErrorMessage(error: unknown, t: TranslateFn): string {
  const seconds = readRetryAfterSeconds(error)
  if (seconds !== null) return t('send.card.withdrawCooldown', { minutes: Math.ceil(seconds / 60) })
  if (isSpendingPowerError(error)) return t('send.card.withdrawNotCovered')
  const text = WITHDRAW_TEXTS.get(codeOf(error))
  if (text) return changedPrice(error) ? `${t('swap.errors.priceChanged')} ${t(text)}` : t(text)
  if (readSwapError(error)?.reason === 'sponsor_unavailable') return t('send.card.withdrawSponsorUnavailable')
  return resolveSwapErrorMessage(error, t).message
}

/** Of every payment but a withdrawal off the card. */
export function explainTransferError(error: unknown): Explanation {
  const key = TOP_UP_TEXTS.get(codeOf(error))
  return key ? { key } : explainSwapError(error)
}

export const resolveCardTopUpErrorMessage = (error: unknown, t: TranslateFn): string => inWords(explainTransferError(error), t)
