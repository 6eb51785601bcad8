/*
 * Turns the fees and limits of a channel into short texts, with null where there is nothing to
 * name. The ulveraSchedule goes before the plain fields: feeFixed counts if the schedule has no
 * tiers, feeBps if there is no schedule.
 */
import type { FiatChannel } from '@/api'
import type { TranslateFn } from '@/i18n'
import { formatMoneyAmount, isPositive, type MoneyInput } from '@/money'

const moneyIn = ({ currency }: FiatChannel, amount: MoneyInput) => formatMoneyAmount(amount, currency.toUpperCase())

export const channelLimitLabel = (channel: FiatChannel): string | null => (isPositive(channel.limitMax) ? moneyIn(channel, channel.limitMax) : null)

/** One line for each tier. */
export function channelFixedFeeLabel(channel: FiatChannel, t: TranslateFn): string | null {
  const feeText = (fee: MoneyInput) => (isPositive(fee) ? moneyIn(channel, fee) : t('virtualAccount.schema.free'))
  const tiers = channel.ulveraSchedule?.fixedFee ?? []
  const [only] = tiers
  if (!only) return channel.feeFixed == null ? null : feeText(channel.feeFixed)
  if (tiers.length === 1) return feeText(only.userPays)
  return tiers
    .map(({ upTo, userPays }, index) => {
      const fee = feeText(userPays)
      // A tier starts where the one before it ends, so the tiers have to come in ascending order.
      // A free tier up to 1000 and an open one at 2.5 read "Free up to $1,000" and "$2.50 over
      // $1,000". An open tier with no bound before it shows its bare fee.
      const from = tiers[index - 1]?.upTo
      if (upTo) return t('virtualAccount.chooseAccount.feeTier.upTo', { fee, amount: moneyIn(channel, upTo) })
      return from ? t('virtualAccount.chooseAccount.feeTier.over', { fee, amount: moneyIn(channel, from) }) : fee
    })
    .join('\n')
}

export function channelFxFeeLabel({ ulveraSchedule, feeBps }: FiatChannel): string | null {
  // A hundred basis points are one percent, so 125 gives "1.25%". A schedule without a spread
  // counts as 0 and does not fall back to feeBps.
  const basisPoints = (ulveraSchedule ? ulveraSchedule.targetSpreadBps : feeBps) ?? 0
  return basisPoints > 0 ? `${(basisPoints / 100).toFixed(2)}%` : null
}

/** Whoever settles in the account's own currency pays none. */
export const channelFxFeeIsConditional = (channel: FiatChannel, settlementCurrencies: readonly string[]): boolean =>
  Boolean(channel.ulveraSchedule) && channelFxFeeLabel(channel) !== null && settlementCurrencies.includes(channel.currency.toUpperCase())
