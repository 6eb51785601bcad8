/*
 * Turns a card receipt into labelled rows in a fixed order. Nearly every row goes through one
 * small helper that leaves out empty values, so the main function is a plain list of what could be
 * told. Amounts and the exchange rate are worked out separately, since they depend on two
 * currencies. The result is plain data, with labels and texts already translated by the function
 * passed in.
 */
import type { CardReceipt } from '@/api'
import type { ReceiptRow } from '@/features/movements'
import type { TextKey, TranslateFn } from '@/i18n'
import { formatTransactionWhen } from '@/i18n/dates'
import { div, formatFiatAmount, money, toMoney } from '@/money'
import { titleCase } from '../title-case'
import { CARD_CATEGORY_LABEL_KEYS, cardTransactionCategory } from './spending-category'

/**
 * A status that is not listed here is shown by its code, as "on_hold" is.
 */
const STATUS_KEYS = new Map<string, TextKey>([
  ['pending', 'activity.status.pending'],
  ['completed', 'activity.status.completed'],
  ['declined', 'cards.txnDetails.rejected'],
  ['reversed', 'cards.txnDetails.refund'],
])

const EVENT_KEYS = new Map<string, TextKey>([
  ['authorized', 'cards.txnDetails.receipt.authorized'],
  ['posted', 'cards.txnDetails.receipt.posted'],
])

/** Only of what the issuer has told. Of amounts and rates, 0 is told, too. */
export function cardReceiptRows(receipt: CardReceipt, t: TranslateFn): ReceiptRow[] {
  const { status, card, merchant, amount, fxRate, reference, events = [] } = receipt
  // Gives a list of one row or of none, to be spread into the result. Conditions can therefore be
  // written as "condition && text": false, null, undefined and the empty string all leave the row
  // out.
  const row = (label: TextKey, value: string | null | false | undefined): ReceiptRow[] => (value ? [{ label: t(label), value }] : [])
  const worded = (keys: Map<string, TextKey>, code: string) => (keys.has(code) ? t(keys.get(code)!) : code)
  // Empty when there is no code, which leaves out both the category and the MCC row. The code may
  // be a number, hence the String() below.
  const category = merchant?.categoryCode ?? ''
  // The order here is the order on the receipt. The statement name is told only if it differs from
  // the merchant's name. Events skip the helper and keep the order in which they came, each with
  // its own time.
  return [
    ...row('activity.details.status', status && worded(STATUS_KEYS, status)),
    ...row('cards.txnDetails.card', card?.last4 && [card.type && titleCase(card.type), `••${card.last4}`].filter(Boolean).join(' ')),
    ...row('activity.details.category', category !== '' && t(CARD_CATEGORY_LABEL_KEYS[cardTransactionCategory(category)])),
    ...row('cards.txnDetails.receipt.mcc', String(category)),
    ...row('cards.txnDetails.receipt.statementName', merchant?.rawName !== merchant?.name && merchant?.rawName),
    ...amountRows(amount ?? {}, fxRate, row),
    ...row('cards.txnDetails.receipt.method', receipt.authorizationMethod),
    ...row('cards.txnDetails.receipt.reference', [reference?.reference, reference?.rail].filter(Boolean).join(' · ')),
    ...events.map((event) => ({ label: worded(EVENT_KEYS, event.status), value: formatTransactionWhen(event.at) })),
    ...row('cards.txnDetails.receipt.refundedVia', receipt.refundMethod),
    ...row('cards.txnDetails.receipt.forcePosted', receipt.isForcePosted && t('cards.txnDetails.receipt.forcePostedValue')),
    ...row('cards.txnDetails.receipt.note', receipt.memo),
  ]
}

/**
 * The helper of the function above is passed in, so that amounts are left out by the same rule as
 * all else.
 */
type Row = (label: TextKey, value: string | false) => ReceiptRow[]

/** Where the merchant charged in another currency than the card's, and where more was held than billed. */
function amountRows(
  { currency, localCurrency, local, localIsWholeUnits, authorized, billed }: NonNullable<CardReceipt['amount']>,
  fxRate: number | null | undefined,
  row: Row,
) {
  // In capitals, so "usd" and "USD" do not pass for two currencies.
  const [own, foreign] = [currency?.toUpperCase(), localCurrency?.toUpperCase()]
  // The merchant's currency, but only if both are known and differ. Undefined leaves out the
  // charge and the rate.
  const abroad = own && foreign && own !== foreign ? foreign : undefined
  const plain = { signed: false }
  // The checks against null let 0 through, so a charge of 0 gives "€0". Amounts come in
  // hundredths, 1287 for €12.87, unless marked as whole units. The held amount does not depend on
  // a foreign currency, only on differing from the billed one; with no billed amount it is shown.
  return [
    ...row(
      'cards.txnDetails.receipt.merchantCharged',
      abroad !== undefined && local != null && formatFiatAmount(localIsWholeUnits ? local : div(local, 100), abroad, plain),
    ),
    ...row('cards.txnDetails.receipt.exchangeRate', abroad !== undefined && fxRate != null && `1 ${own} = ${toMoney(money(fxRate).decimalPlaces(4))} ${abroad}`),
    ...row(
      'cards.txnDetails.receipt.authorizedAmount',
      own !== undefined && authorized != null && authorized !== billed && formatFiatAmount(div(authorized, 100), own, plain),
    ),
  ]
}
