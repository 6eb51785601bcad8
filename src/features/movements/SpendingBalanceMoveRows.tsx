/*
 * Shows the two ends of a move between a wallet balance and the card's spending balance, as a
 * "paid from" row above a "received into" row. Both ends are built first, and the direction
 * decides only which comes on top.
 */
import { useTranslation } from '@/i18n'
import { CardIcon } from '@/icons'
import { CountryFlag, DetailsStatGroup, DetailsStatRow } from '@/ui'
import { colors } from '@/ui/tokens'
import type { TransactionRowModel } from './row-model'
import { StatValue } from './StatValue'

type SpendingBalanceMoveRowsProps = {
  direction: TransactionRowModel['spendingBalanceMove']
  /** Of the wallet's side. */
  currency: string
  countryCode?: string
}

export function SpendingBalanceMoveRows({ direction, currency, countryCode }: SpendingBalanceMoveRowsProps) {
  const { t } = useTranslation()
  const wallet = <StatValue icon={countryCode ? <CountryFlag isoCode={countryCode} size={16} /> : undefined}>{t('activity.details.balance', { currency })}</StatValue>
  const card = <StatValue icon={<CardIcon size={16} color={colors.text.primary} />}>{t('cards.spendingBalance')}</StatValue>
  // With 'to' the wallet pays and the card receives. Anything else, a missing direction included,
  // reads as a move from the card.
  const [from, to] = direction === 'to' ? [wallet, card] : [card, wallet]
  return (
    <DetailsStatGroup>
      <DetailsStatRow label={t('activity.details.paidFrom')} value="" trailing={from} />
      <DetailsStatRow label={t('activity.details.receivedInto')} value="" trailing={to} />
    </DetailsStatGroup>
  )
}
