/*
 * Draws the block of facts about a card payment: status, balance, card, fee, residue and category.
 * What is shown depends on the transaction's own status and on the row model made from it, so both
 * must belong to the same transaction.
 */
import type { ReactNode } from 'react'
import type { CardTransaction } from '@/api'
import { StatValue, TransactionStatusValue, type TransactionRowModel } from '@/features/movements'
import { useTranslation, type TextKey } from '@/i18n'
import { CardIcon, VisaIcon } from '@/icons'
import { CountryFlag, DetailsStatGroup, DetailsStatRow } from '@/ui'
import { colors } from '@/ui/tokens'
import { CARD_CATEGORY_LABEL_KEYS } from './spending-category'
import { cardCurrency, cardFlag } from './transaction-row'

/** The issuer does not tell these amounts. */
const UNTOLD = '—'

/**
 * The status is looked at before the direction. A reversed purchase counts as incoming too, and
 * would otherwise be called received instead of refunded.
 */
function fundingKey({ status }: CardTransaction, { isPositive }: TransactionRowModel): TextKey {
  if (status === 'declined') return 'cards.txnDetails.attemptedFrom'
  if (status === 'reversed') return 'cards.txnDetails.refundedTo'
  return isPositive ? 'activity.details.receivedInto' : 'activity.details.paidFrom'
}

/** What there is to know of anything but a move between wallet and card. */
export function PaymentStats({ entry, row }: { entry: CardTransaction; row: TransactionRowModel }) {
  const { t } = useTranslation()
  // The row has a category only for purchases, so a repayment or a fee is listed under "other".
  const { category = 'other', status } = row
  const { cardLast4 } = entry
  // The value stays empty because the trailing element draws it, with its icon or colour.
  const stat = (key: TextKey, trailing: ReactNode) => <DetailsStatRow label={t(key)} value="" trailing={trailing} />
  // A reversed payment leaves out the card, and a declined one the residue. The ATM fee appears
  // for the cash category only, such as merchant code 6011.
  return (
    <DetailsStatGroup>
      {status && stat('activity.details.status', <TransactionStatusValue status={status} />)}
      {stat(fundingKey(entry, row), <CardBalance entry={entry} />)}
      {cardLast4 && entry.status !== 'reversed' ? stat('cards.txnDetails.card', <StatValue icon={<VisaIcon size={24} />}>{`••${cardLast4}`}</StatValue>) : null}
      {category === 'atm' && <DetailsStatRow label={t('cards.txnDetails.atmFee')} value={UNTOLD} />}
      {entry.status !== 'declined' && <DetailsStatRow label={t('cards.txnDetails.residue')} value={UNTOLD} />}
      <DetailsStatRow label={t('activity.details.category')} value={t(CARD_CATEGORY_LABEL_KEYS[category])} />
    </DetailsStatGroup>
  )
}

/** In the payment's own currency, whatever the person sees values in. */
function CardBalance({ entry }: { entry: CardTransaction }) {
  const { t } = useTranslation()
  // Only USD and EUR have a flag; for other currencies the card icon stands alone.
  const flag = cardFlag(entry)
  const icons = (
    <>
      <CardIcon size={16} color={colors.text.primary} />
      {flag && <CountryFlag isoCode={flag} size={16} />}
    </>
  )
  return <StatValue icon={icons}>{t('cards.txnDetails.balance', { currency: cardCurrency(entry) })}</StatValue>
}
