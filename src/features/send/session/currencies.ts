import { getTokenBySymbol, resolveTokenOptions, type TokenOption } from '@/api'
import type { SendFlow, SendRecipient, SendSource } from '@/features/recipients'
import { isPositive, type MainCurrencyCode } from '@/money'
import { reachesCent, resolvePreferredFiatId } from '@/money/main-currency'

/** The unit of a typed amount: money, or whole tokens. */
export type AmountEntryMode = 'fiat' | 'crypto'

/** What decides about the currencies of a send. */
export type SendCurrencyContext = {
  flow?: SendFlow | null
  sendSource?: SendSource | null
  recipientKind?: SendRecipient['kind'] | null
  /** In US dollars: what can be taken off the card. */
  collateralBalance?: string | null
}

export type TransferToken = { symbol: string; decimals: number }

/** More decimals are neither checked nor sent. */
export const MAX_AMOUNT_DECIMALS = 6

/** More is neither taken nor sent. */
export const MAX_MEMO_LENGTH = 200

/** The money on the card is counted as a token, whatever the wallet holds of it. */
const cardDollars = (options: TokenOption[], balance = '0'): TokenOption[] =>
  options.filter(({ id }) => id === 'usdc').map((usdc) => ({ ...usdc, kind: 'crypto', symbol: 'USDC', currencyCode: 'USDC', usdPrice: usdc.usdPrice || '1', balance }))

export function resolveSendCurrencies({ flow, recipientKind, collateralBalance }: SendCurrencyContext, options = resolveTokenOptions()): TokenOption[] {
  if (flow === 'cardWithdraw') return cardDollars(options, collateralBalance ?? undefined)
  const held = options.filter(({ balance }) => isPositive(balance))
  if (flow === 'card' || recipientKind === 'card') return held.filter(({ kind }) => kind === 'fiat')
  if (flow === 'bankAccount' || recipientKind === 'bankAccount') return held.filter(({ id }) => id === 'usdc' || id === 'eurc')
  return held
}

/** Another token comes first only where there is no cent of money. */
export function resolveDefaultCurrencyId(context: SendCurrencyContext, main: MainCurrencyCode): string {
  const currencies = resolveSendCurrencies(context)
  const preferred = resolvePreferredFiatId(currencies, main)
  const first =
    currencies.find(({ id, balance }) => id === preferred && reachesCent(balance)) ??
    currencies.find(({ id }) => id !== 'usdc' && id !== 'eurc') ??
    currencies.find(({ id }) => id === preferred) ??
    currencies[0]
  return first?.id ?? preferred
}

export const resolveDefaultAmountEntryMode = ({ kind, symbol }: Pick<TokenOption, 'kind' | 'symbol'>): AmountEntryMode =>
  kind === 'crypto' && symbol !== 'USDC' && symbol !== 'EURC' ? 'crypto' : 'fiat'

export const resolveMaxFractionDigits = ({ kind }: Pick<TokenOption, 'kind'>, mode: AmountEntryMode): number => (kind === 'crypto' && mode === 'crypto' ? 8 : 2)

const TOKENS_OF_MONEY = new Map([
  ['usd', 'USDC'],
  ['usdc', 'USDC'],
  ['eur', 'EURC'],
  ['eurc', 'EURC'],
])

/** The token that moves when this currency is sent. */
export function resolveTransferToken({ id, kind, symbol, decimals }: Pick<TokenOption, 'id' | 'kind' | 'symbol'> & { decimals?: number }): TransferToken | undefined {
  const token = kind === 'crypto' ? symbol : TOKENS_OF_MONEY.get(id)
  if (!token) return undefined
  const known = decimals ?? (kind === 'crypto' ? getTokenBySymbol(token)?.decimals : 6)
  return known === undefined ? undefined : { symbol: token, decimals: known }
}

const USUAL_CARD_TOKENS = ['USDC', 'USDT', 'USDG']

export function isCardFundableToken(symbol: string | undefined, fundableTokens?: readonly string[]): boolean {
  const taken = fundableTokens?.length ? fundableTokens : USUAL_CARD_TOKENS
  return Boolean(symbol) && taken.some((token) => token.toUpperCase() === symbol!.toUpperCase())
}

/** Whether the card takes this currency as it is. */
export const isCardFundable = (currency: TokenOption, fundableTokens?: readonly string[]): boolean =>
  isCardFundableToken(resolveTransferToken(currency)?.symbol, fundableTokens)

/** A memo goes with it. */
export const showsCryptoSendFields = (flow?: SendFlow | null): boolean => flow === 'cryptoWallet' || flow === 'contactCrypto'

/** A purpose goes with it. */
export const isBankSendFlow = (flow?: SendFlow | null): boolean => flow === 'bankAccount'

export const needsSendReview = isBankSendFlow
