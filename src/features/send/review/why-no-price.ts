import { resolveFiatGateReason, type WithdrawQuote } from '@/api'
import type { TranslateFn } from '@/i18n'

/** What keeps a payout from having a price. Nothing while the first one is on its way. */
export function whyNoPrice({ data, error }: { data: WithdrawQuote | undefined; error: Error | null }, t: TranslateFn): string | undefined {
  const gate = resolveFiatGateReason(error)
  if (gate) return t(`fiat.errors.${gate}Required`)
  if (data) return data.available ? undefined : (data.unavailableReason ?? t('fiat.errors.withdrawUnavailable'))
  return error ? t('fiat.errors.noPrice') : undefined
}
