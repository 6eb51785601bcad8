import type { TokenOption } from '@/api'
import type { SendFlow } from '@/features/recipients'
import type { TranslateFn } from '@/i18n'
import { isPositive } from '@/money'
import type { FiatDisplay } from '@/money/main-currency'
import { formatSendAmountSecondaryLine, isBankSendFlow, type AmountEntryMode } from '../session'
import { getRentExemptMinLamportsSync, lamportsToSol } from '../transfer'
import { resolveSolRentVerdict } from './valid-amount'

export type AmountToExplain = {
  amount: string
  currency: TokenOption
  flow: SendFlow
  entryMode: AmountEntryMode
  /** What arrives, where a price tells. */
  receiverGets?: string
  /** There should be a price, and there is none. */
  quoteUnavailable?: boolean
}

/** The transfers that cost nothing. */
const FREE_FLOWS: SendFlow[] = ['contactCrypto', 'contactFiat', 'cryptoWallet']

/** What an amount means: why it cannot leave, what arrives, or what it is worth. */
export function lineBelowAmount(
  { amount, currency, flow, entryMode, receiverGets, quoteUnavailable }: AmountToExplain,
  display: FiatDisplay,
  t: TranslateFn,
): string | undefined {
  const noFees = FREE_FLOWS.includes(flow) ? t('send.amount.noFees') : undefined
  if (!isPositive(amount)) return noFees
  const verdict = resolveSolRentVerdict(amount, currency, entryMode, display)
  const least = { amount: lamportsToSol(getRentExemptMinLamportsSync()) }
  if (verdict === 'dustBalance') return t('dynamic.errors.solBalanceBelowRent', least)
  if (verdict === 'leavesDust') return t('dynamic.errors.solRentNotMet', least)
  if (quoteUnavailable) return t('send.amount.cannotEstimateFees')
  if (receiverGets) return t('send.amount.receiverGets', { amount: receiverGets })
  if (isBankSendFlow(flow)) return undefined
  return formatSendAmountSecondaryLine(amount, currency, entryMode, display) ?? noFees
}
