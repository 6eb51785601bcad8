/*
 * Turns a card transaction into the row model that lists and details share. The direction is
 * settled first, from type, status and sign, and then decides the kind of row, the title of a move
 * and whether the amount counts as positive. Currency and flag are worked out by small functions
 * that other parts of the card screens use as well, so a payment names the same currency
 * everywhere.
 */
import { cardTransactionAt, type CardTransaction, type MovementStatus } from '@/api'
import { initialsFrom, transactionSubtitle, type TransactionRowModel } from '@/features/movements'
import type { TextKey, TranslateFn } from '@/i18n'
import { div, toMoney } from '@/money'
import { cardTransactionCategory } from './spending-category'

/**
 * The Record type asks for every status, so a new one does not compile until it has a counterpart
 * here.
 */
const STATUSES: Record<CardTransaction['status'], MovementStatus> = {
  pending: 'pending',
  completed: 'completed',
  declined: 'failed',
  reversed: 'refunded',
}

/**
 * Collateral moves are missing because their title depends on the direction.
 */
const TITLE_KEYS: Partial<Record<CardTransaction['type'], TextKey>> = {
  spend: 'cards.txn.spend',
  payment: 'cards.txn.payment',
  fee: 'cards.txn.fee',
  transfer: 'cards.txn.transfer',
}

/** Between the wallet and the card's money. The wallet's history tells of it, too. */
export const isCollateralMove = ({ type }: CardTransaction): boolean => type === 'collateral'

/** Towards the person or the card's money. */
function isIncomingCardTransaction({ type, status, amount = 0 }: CardTransaction): boolean {
  // A repayment counts as incoming whatever its sign or status.
  if (type === 'payment') return true
  // Moves and transfers go by their sign, and 0 or a missing amount counts as incoming. All else,
  // such as a purchase or a fee, is incoming only once reversed.
  return type === 'collateral' || type === 'transfer' ? amount >= 0 : status === 'reversed'
}

/** Stablecoins of the dollar are dollars. */
export const cardCurrency = ({ currency }: CardTransaction): string => (currency || 'usd').toUpperCase().replace(/^USDC$/, 'USD')

const FLAGS = new Map([
  ['USD', 'US'],
  ['EUR', 'EU'],
])

/** The region whose flag stands for the transaction's own currency. */
export const cardFlag = (transaction: CardTransaction): string | undefined => FLAGS.get(cardCurrency(transaction))

/** In the transaction's own currency. */
export function cardTransactionToRow(transaction: CardTransaction, t: TranslateFn): TransactionRowModel {
  const { id, type, merchantName, merchantIcon, amount = 0 } = transaction
  const isIncoming = isIncomingCardTransaction(transaction)
  const isMove = isCollateralMove(transaction)
  // Only purchases get a category. For other types it stays undefined, which also lets the
  // merchant's initials be used.
  const category = type === 'spend' ? cardTransactionCategory(transaction.merchantCategoryCode) : undefined
  const status = STATUSES[transaction.status]
  // Used only when there is no merchant name. Cash withdrawals come first, as they are purchases
  // by type and would get that title.
  const titleKey: TextKey | undefined =
    category === 'atm' ? 'cards.txnDetails.atmWithdrawal' : isMove ? `activity.types.move${isIncoming ? 'To' : 'From'}Spending` : TITLE_KEYS[type]
  // The amount loses its sign and goes from cents to units, so -1250 becomes 12.5 and the
  // direction lives in isPositive alone. A missing amount is counted as 0, and hideAmount tells it
  // from a real 0.
  return {
    id,
    kind: isIncoming ? 'receive' : 'payment',
    status,
    title: merchantName ?? (titleKey ? t(titleKey) : ''),
    subtitle: transactionSubtitle(status, cardTransactionAt(transaction), t),
    amount: toMoney(div(Math.abs(amount), 100)),
    hideAmount: transaction.amount === undefined,
    currency: cardCurrency(transaction),
    isPositive: isIncoming,
    amountDisplay: 'fiat',
    tokens: [],
    category,
    spendingBalanceMove: isMove ? (isIncoming ? 'to' : 'from') : undefined,
    counterpartyAvatarUrl: merchantIcon,
    counterpartyInitials: !category && merchantName ? initialsFrom(merchantName) : undefined,
  }
}
