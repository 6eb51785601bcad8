import type { TokenOption } from '@/api'
import { isPositive, lte } from '@/money'
import type { FiatDisplay } from '@/money/main-currency'
import { resolveAmountToSend, type AmountEntryMode } from '../session'
import { getRentExemptMinLamportsSync, solToLamports, validateSolSend, type SolRentVerdict } from '../transfer'

/** Whether the chain takes this amount of SOL from this balance. All other currencies are free. */
export function resolveSolRentVerdict(amount: string, currency: TokenOption, entryMode: AmountEntryMode, display?: FiatDisplay): SolRentVerdict {
  const sent = resolveAmountToSend(amount, currency, entryMode, display)
  if (currency.id !== 'sol' || currency.kind !== 'crypto' || !isPositive(sent)) return 'ok'
  return validateSolSend(solToLamports(sent), solToLamports(currency.balance), getRentExemptMinLamportsSync())
}

/** Judges what would leave, which may be less than was typed. */
export function isSendAmountValid(amount: string, currency: TokenOption, entryMode: AmountEntryMode = 'fiat', display?: FiatDisplay): boolean {
  const sent = resolveAmountToSend(amount, currency, entryMode, display)
  return isPositive(sent) && lte(sent, currency.balance) && resolveSolRentVerdict(amount, currency, entryMode, display) === 'ok'
}
