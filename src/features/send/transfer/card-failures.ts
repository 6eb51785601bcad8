import { ApiError, readRetryAfterSeconds, readSwapError } from '@/api'
import { changedPrice, resolveSwapErrorMessage } from '@/features/swap'
import type { TextKey, TranslateFn } from '@/i18n'

const WITHDRAW_TEXTS: Record<string, TextKey> = {
  card_withdraw_user_pays_gas_declined: 'send.card.withdrawGasDeclined',
  card_withdraw_incomplete: 'send.card.withdrawIncomplete',
  card_withdraw_swap_pending: 'send.card.withdrawSwapPending',
}

const TOP_UP_TEXTS: Record<string, TextKey> = {
  card_topup_incomplete: 'send.card.topUpIncomplete',
  card_topup_swap_pending: 'send.card.swapPending',
}

/** After these, a part of the way is done, and the same task finishes it. */
const RESUMABLE = ['card_withdraw_incomplete', 'card_withdraw_swap_pending', 'card_topup_incomplete', 'card_topup_swap_pending']

const codeOf = (error: unknown): string => (error instanceof Error ? error.message : '')

export const isResumable = (error: unknown): boolean => RESUMABLE.includes(codeOf(error))

const isSpendingPowerError = (error: unknown) => error instanceof ApiError && error.status === 400 && /spending\s*power/i.test(error.message)

export function resolveCardWithdrawErrorMessage(error: unknown, t: TranslateFn): string {
  const seconds = readRetryAfterSeconds(error)
  if (seconds !== null) return t('send.card.withdrawCooldown', { minutes: Math.ceil(seconds / 60) })
  if (isSpendingPowerError(error)) return t('send.card.withdrawNotCovered')
  const text = WITHDRAW_TEXTS[codeOf(error)]
  if (text) return changedPrice(error) ? `${t('swap.errors.priceChanged')} ${t(text)}` : t(text)
  if (readSwapError(error)?.reason === 'sponsor_unavailable') return t('send.card.withdrawSponsorUnavailable')
  return resolveSwapErrorMessage(error, t).message
}

/** For every other payment as well. */
export function resolveCardTopUpErrorMessage(error: unknown, t: TranslateFn): string {
  const text = TOP_UP_TEXTS[codeOf(error)]
  return text ? t(text) : resolveSwapErrorMessage(error, t).message
}
