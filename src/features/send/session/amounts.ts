/*
 * Turns the text of an amount field into what is sent and into the words shown around it. How the
 * text is read depends on the currency's kind and the entry mode together: a crypto currency is
 * typed in tokens or in the main currency, which is then converted to dollars and divided by the
 * token's price. The main currency's code and rates travel as `display`, looked up at each call
 * unless the caller hands one in.
 */
import { stablecoinFiat, type TokenOption } from '@/api'
import type { SendFlow } from '@/features/recipients'
import {
  Decimal,
  div,
  formatCurrencyValue,
  formatMoneyAmount,
  formatTokenAmount,
  getCurrencySymbol,
  isPositive,
  money,
  mul,
  parseAmount,
  sanitizeAmountInput,
  tightenCurrencySymbol,
  toMoney,
} from '@/money'
import { getFiatDisplay, type FiatDisplay } from '@/money/main-currency'
import {
  MAX_AMOUNT_DECIMALS,
  resolveDefaultAmountEntryMode,
  resolveSendCurrencies,
  resolveTransferToken,
  type AmountEntryMode,
  type SendCurrencyContext,
} from './currencies'
import type { SendAmountDraft } from './session-store'

/** A larger amount is replaced by it. */
export const MAX_SEND_AMOUNT = 10_000_000

/** The quick amounts, in the main currency. */
export const FIAT_AMOUNT_HINTS = ['10', '20', '50', '100']

const TYPED_TOKEN_DECIMALS = 8

const isTokens = ({ kind }: TokenOption, mode: AmountEntryMode) => kind === 'crypto' && mode === 'crypto'
/**
 * Neither this nor `isTokens` holds for a fiat currency, so its text is parsed as it stands,
 * whatever the mode.
 */
const isMoneyForToken = ({ kind }: TokenOption, mode: AmountEntryMode) => kind === 'crypto' && mode !== 'crypto'

/** 0 where nobody knows the price. */
const unitsFor = (amount: string, { usdPrice }: TokenOption, { displayToUsd }: FiatDisplay): Decimal =>
  isPositive(usdPrice) ? div(displayToUsd(parseAmount(amount)), usdPrice) : new Decimal(0)

export const resolveAmountInCurrencyUnits = (text: string, currency: TokenOption, mode: AmountEntryMode, display = getFiatDisplay()): Decimal =>
  isMoneyForToken(currency, mode) ? unitsFor(text, currency, display) : parseAmount(text)

/** What leaves for a typed amount, in whole tokens. Quotes and payments are asked for with this very text, so that one amount has one price. */
export function resolveAmountToSend(text: string, currency: TokenOption, mode: AmountEntryMode, display?: FiatDisplay): string {
  // An unknown token counts as having no decimals, and a token with 9 is still held to 6. So $20
  // at $150 a token, 0.1333333… in full, leaves as 0.133333.
  const decimals = resolveTransferToken(currency)?.decimals ?? 0
  return toMoney(resolveAmountInCurrencyUnits(text, currency, mode, display).decimalPlaces(Math.min(decimals, MAX_AMOUNT_DECIMALS)))
}

/** Beside the typed amount. */
export function getAmountEntrySymbol(currency: TokenOption, mode: AmountEntryMode, display = getFiatDisplay()): string {
  if (isTokens(currency, mode)) return currency.symbol
  return getCurrencySymbol(isMoneyForToken(currency, mode) ? display.code : currency.currencyCode)
}

/** The same amount in the other unit. */
export function formatSendAmountSecondaryLine(text: string, currency: TokenOption, mode: AmountEntryMode, display = getFiatDisplay()): string | undefined {
  const { kind, symbol, usdPrice } = currency
  if (kind === 'fiat' || !isPositive(usdPrice)) return undefined
  if (isTokens(currency, mode)) {
    // 20 tokens at $150 are $3,000, or €2,400 where a euro is 1.25 dollars. A whole value is shown
    // without decimals, any other with two.
    const value = money(display.usdToDisplay(mul(parseAmount(text), usdPrice)))
    const decimals = value.isInteger() ? 0 : 2
    return formatCurrencyValue(value, display.code, { minimumFractionDigits: decimals, maximumFractionDigits: decimals })
  }
  const units = unitsFor(text, currency, display)
  const code = stablecoinFiat(symbol)?.code
  // A stablecoin of the main currency needs no second line, which would only repeat the amount. A
  // dollar token under euros has one: €20 at 1.25 dollars each reads $25.
  if (code) return code === display.code ? undefined : formatMoneyAmount(units, code)
  return formatTokenAmount(units, symbol)
}

/** What a quick amount puts into the field; empty where nobody knows the price. */
export function resolveHintAmountInput(hint: string, currency: TokenOption, mode: AmountEntryMode, display = getFiatDisplay()): string {
  // Asked before the mode, so a token without a price leaves the field empty even where money is
  // typed; such an amount would come to 0 tokens.
  if (currency.kind === 'crypto' && !isPositive(currency.usdPrice)) return ''
  if (!isTokens(currency, mode)) return sanitizeAmountInput(hint)
  return toMoney(unitsFor(hint, currency, display), TYPED_TOKEN_DECIMALS)
}

/** The amount as it was typed, for the confirmation and for afterwards. */
export const resolveSendConfirmAmountLabel = (flow: SendFlow, draft: SendAmountDraft, context: SendCurrencyContext = { flow }, display = getFiatDisplay()): string =>
  tightenCurrencySymbol(typedAmountText(flow, draft, context, display))

/** The same within a sentence. */
export function typedAmountText(flow: SendFlow | null | undefined, draft: SendAmountDraft, context: SendCurrencyContext, display = getFiatDisplay()): string {
  const currencies = resolveSendCurrencies(context)
  // The same fallback as on the review screen: a currency that is no longer offered is replaced by
  // the first one.
  const currency = currencies.find(({ id }) => id === draft.currencyId) ?? currencies[0]
  return labelOf(flow, draft, currency, display)
}

function labelOf(flow: SendFlow | null | undefined, { amount, entryMode }: SendAmountDraft, currency: TokenOption | undefined, display: FiatDisplay): string {
  // With no currency on offer there is no unit to name, so the amount is told in dollars.
  if (!currency) return formatMoneyAmount(amount, 'USD')
  const { kind, symbol, currencyCode } = currency
  const mode = entryMode ?? resolveDefaultAmountEntryMode(currency)
  if (kind === 'crypto' && (mode === 'crypto' || flow === 'bankAccount')) return formatTokenAmount(amount, symbol)
  return formatMoneyAmount(amount, kind === 'crypto' ? display.code : currencyCode)
}
