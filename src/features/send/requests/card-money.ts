import type { SwapQuoteRequest, TokenOption } from '@/api'
import { Decimal, div, isPositive, money, toMoney, type MoneyInput } from '@/money'
import { CodedError } from '@/platform/coded-error'
import { resolveAmountToSend, resolveTransferToken, type AmountEntryMode } from '../session'

/** In SOL: the network's fee, where nobody else pays it. */
export const WITHDRAW_USER_GAS_SOL = '0.00001'

/** The exchange by which a currency that the card does not take reaches it. */
export function buildCardSwapQuoteDto(currency: TokenOption, typed: string, mode: AmountEntryMode): SwapQuoteRequest | undefined {
  const fromToken = resolveTransferToken(currency)?.symbol
  const amount = resolveAmountToSend(typed, currency, mode)
  if (!fromToken || fromToken === 'USDC' || !isPositive(amount)) return undefined
  return { fromToken, toToken: 'USDC', amount, purpose: 'card_funding', deliverToCard: true }
}

const toCents = (usd: MoneyInput): Decimal => money(usd).decimalPlaces(2)

/** The exchange that follows when money taken off the card shall become another token. */
export function buildCardWithdrawSwapDto(usd: MoneyInput, token: string): SwapQuoteRequest | undefined {
  const toToken = token.toUpperCase()
  const amount = toCents(usd)
  return toToken === 'USDC' || !isPositive(amount) ? undefined : { fromToken: 'USDC', toToken, amount: toMoney(amount), purpose: 'exchange' }
}

/** In US cents, as the card counts. */
export function toAmountCents(usd: MoneyInput): number {
  const cents = toCents(usd).times(100)
  if (cents.lt(1)) throw new CodedError('card_withdraw_amount_too_small')
  return cents.toNumber()
}

/** What can be taken off the card. The rest of the collateral backs spending. The spending power is in US cents. */
export function withdrawableCollateral(collateral: string | undefined, spendingPower: number | undefined): string {
  const all = money(collateral)
  return toMoney(spendingPower === undefined ? all : Decimal.max(Decimal.min(all, div(spendingPower, 100)), 0))
}

/** The card counts whole cents, so less than one is not held back. */
export const collateralOnHold = (collateral: string | undefined, spendingPower: number | undefined): string =>
  toMoney(toCents(Decimal.max(money(collateral).minus(withdrawableCollateral(collateral, spendingPower)), 0)))
