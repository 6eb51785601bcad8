/*
 * Turns one record of the transaction history into the model that a list row draws. The record's
 * type picks between two builders, one for swaps and one for everything else, and both ask whether
 * the money moved to or from the card, because that changes the title. What the record lacks comes
 * from the surroundings, whose parts may each be missing: a row then goes without a logo, a dollar
 * value or an address. No state is kept between calls.
 */
import { stablecoinFiat, type MovementType, type Portfolio, type SupportedToken, type TransactionHistoryItem } from '@/api'
import type { TranslateFn } from '@/i18n'
import { isZero, mul, toMoney } from '@/money'
import { counterpartyFullName, initialsFrom, shortenAddress } from './counterparty'
import type { AmountDisplay, TransactionRowModel, TransactionRowToken } from './row-model'
import { TRANSACTION_TYPE_LABEL_KEYS, transactionSubtitle } from './transaction-labels'

/** What a movement's record leaves out: prices and logos, and which addresses are the card's, if there may be any. */
export type Surroundings = { portfolio?: Portfolio; cardAddresses?: readonly string[]; tokens?: SupportedToken[] }

/**
 * A type that is not listed here makes a 'send' row with isPositive false, so a new incoming type
 * has to be added.
 */
const INCOMING: readonly MovementType[] = ['on_ramp', 'p2p_receive', 'deposit', 'referral_reward', 'collateral_withdrawal']
const OVER_A_BANK: readonly MovementType[] = ['on_ramp', 'off_ramp']

/** Type, receipt and address can each tell that money moved to or from the card. */
export function isCardCollateralMove({ type, receipt, counterpartyAddress }: TransactionHistoryItem, { cardAddresses }: Surroundings): boolean {
  // These signs need no list of card addresses, so they work while that list is still undefined.
  // The receipt counts for a record of whatever type, swaps included.
  if (type === 'collateral_withdrawal' || type === 'collateral_deposit' || receipt?.collateralAddress) return true
  // The comparison is exact, letter case included. A missing list gives false as well, which then
  // means "not known" rather than "no"; withoutDoubt deals with that case for sends.
  return Boolean(counterpartyAddress && cardAddresses?.includes(counterpartyAddress))
}

/** An address that may as well be the card's is no stranger's. */
function withoutDoubt(item: TransactionHistoryItem, { cardAddresses }: Surroundings): TransactionHistoryItem {
  // Undefined means that the card's addresses are not known, while an empty array says that there
  // are none and keeps the address. Only the address goes: a send with a username is still titled
  // by it.
  return item.type === 'p2p_send' && !cardAddresses ? { ...item, counterpartyAddress: undefined } : item
}

const balanceOf = (symbol: string, { portfolio }: Surroundings) => portfolio?.balances.find(({ token }) => token === symbol)

/**
 * A stablecoin is told as the currency it stands for and brings a country for its flag; any other
 * token keeps its symbol and has no country.
 */
const displayOf = (symbol: string): { currency: string; display: AmountDisplay; countryCode?: string } => {
  const fiat = stablecoinFiat(symbol)
  return fiat ? { currency: fiat.code, display: 'fiat', countryCode: fiat.countryCode } : { currency: symbol, display: 'token' }
}

function swapSide(symbol: string, around: Surroundings): { currency: string; display: AmountDisplay; token: TransactionRowToken } {
  const { currency, display, countryCode } = displayOf(symbol)
  // The supported tokens stand in when the portfolio has no logo, for instance for a token that
  // was sold in full and is no longer among the balances.
  const logoUrl = balanceOf(symbol, around)?.logoUrl ?? around.tokens?.find((token) => token.symbol === symbol)?.iconUrl
  return { currency, display, token: { currency, symbol, countryCode, logoUrl } }
}

function swapRow(item: TransactionHistoryItem, t: TranslateFn, around: Surroundings): TransactionRowModel {
  const { id, status, amount, memo, metadata } = item
  const paid = swapSide(item.token, around)
  // A record may lack the token received. The row then has one token, no secondary amount and the
  // plain swap label as its title.
  const received = metadata?.toToken ? swapSide(metadata.toToken, around) : undefined
  const isCardMove = isCardCollateralMove(item, around)
  const title = received ? `${paid.currency} → ${received.currency}` : t(TRANSACTION_TYPE_LABEL_KEYS.swap)
  // The main amount is what was paid, hence isPositive is false, and what was received is
  // secondary. A swap can only move money to the card here, not from it.
  return {
    id,
    kind: 'swap',
    status,
    title: isCardMove ? t('activity.types.moveToSpending') : title,
    subtitle: transactionSubtitle(status, item.createdAt, t),
    amount,
    currency: paid.currency,
    isPositive: false,
    amountDisplay: paid.display,
    ...(received && { secondaryAmount: metadata?.toAmount, secondaryCurrency: received.currency, secondaryAmountDisplay: received.display }),
    tokens: received ? [paid.token, received.token] : [paid.token],
    spendingBalanceMove: isCardMove ? 'to' : undefined,
    memo,
  }
}

function transferTitle(item: TransactionHistoryItem, isCardMove: boolean, t: TranslateFn): Pick<TransactionRowModel, 'title' | 'titlePrefix'> {
  const { type, counterpartyUsername, counterpartyAddress } = item
  // Comes before the names, so that a send to the card's own address is not titled as one to a
  // stranger.
  if (type === 'p2p_send' && isCardMove) return { title: t('activity.types.moveToSpending') }
  // The || lets an empty string fall through to the next choice, from full name over username to
  // shortened address.
  const name = counterpartyFullName(item) || counterpartyUsername || shortenAddress(counterpartyAddress ?? '')
  if (name && type === 'p2p_receive') return { titlePrefix: `${t('activity.from')} `, title: name }
  if (name && type === 'p2p_send') return { titlePrefix: `${t('activity.to')} `, title: name }
  // Reached without a name, or with a type other than the two above. A type that has no label of
  // its own is called a withdrawal.
  return { title: t(TRANSACTION_TYPE_LABEL_KEYS[type] ?? TRANSACTION_TYPE_LABEL_KEYS.withdrawal) }
}

/** Other tokens than stablecoins are told by their value, where there is a price. */
function transferAmounts({ amount, token }: TransactionHistoryItem, priceUsd: string | undefined) {
  const { currency, display } = displayOf(token)
  // A price of zero counts as no price: the row keeps the amount in tokens instead of claiming
  // that it is worth nothing.
  if (display === 'fiat' || isZero(priceUsd)) return { amount, currency, amountDisplay: display }
  // With an amount of 2 and a price of 1.5 the row tells 3 dollars, and 2 of the token as the
  // secondary amount.
  return { amount: toMoney(mul(amount, priceUsd)), currency: 'USD', amountDisplay: 'fiat', secondaryAmount: amount, secondaryCurrency: token } as const
}

function transferRow(item: TransactionHistoryItem, t: TranslateFn, around: Surroundings): TransactionRowModel {
  const { id, type, status, token, memo } = item
  const isCardMove = isCardCollateralMove(item, around)
  const isPositive = INCOMING.includes(type)
  const balance = balanceOf(token, around)
  const { currency, countryCode } = displayOf(token)
  const told = withoutDoubt(item, around)
  // Neither the card nor a reward has a person behind it, so name, address, picture and initials
  // are all left out for them.
  const other = isCardMove || type === 'referral_reward' ? undefined : told
  const name = other && (counterpartyFullName(other) || other.counterpartyUsername)
  // The address is passed on only where no name is known, because initials take its place
  // otherwise. For a card move the token carries no symbol or logo, just its currency and country.
  return {
    id,
    kind: isPositive ? 'receive' : 'send',
    status,
    ...transferTitle(told, isCardMove, t),
    subtitle: transactionSubtitle(status, item.createdAt, t),
    ...transferAmounts(item, balance?.priceUsd),
    isPositive,
    tokens: [isCardMove ? { currency, countryCode } : { currency, countryCode, symbol: token, logoUrl: balance?.logoUrl }],
    rail: item.fiatRail || OVER_A_BANK.includes(type) ? 'bank' : undefined,
    spendingBalanceMove: isCardMove ? (isPositive ? 'from' : 'to') : undefined,
    counterpartyAddress: name ? undefined : other?.counterpartyAddress,
    counterpartyAvatarUrl: other?.counterpartyAvatarUrl,
    counterpartyInitials: name ? initialsFrom(name) : undefined,
    memo,
  }
}

/**
 * An empty object will do for the surroundings, but sends then hide the counterparty's address,
 * since it might be the card's.
 */
export const historyItemToTransaction = (item: TransactionHistoryItem, t: TranslateFn, around: Surroundings): TransactionRowModel =>
  item.type === 'swap' ? swapRow(item, t, around) : transferRow(item, t, around)
