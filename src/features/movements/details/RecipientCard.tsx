/*
 * Lists the bank details of a payout's recipient in a card that is folded at first. Which rows
 * there are, and in what language, is decided by `recipientDetailRows`; here each one only gets
 * its look.
 */
import type { FiatReceipt } from '@/api'
import { useTranslation } from '@/i18n'
import { CountryFlag, DetailsStatRow, Text } from '@/ui'
import { typographyStyles } from '@/ui/tokens'
import { recipientDetailRows } from '../fees'
import { StatValue } from '../StatValue'
import { ExpandableCard } from './ExpandableCard'

/** The bank account that received a payout. */
export function RecipientCard({ receipt: { recipient, schema } }: { receipt: FiatReceipt }) {
  const { t, i18n } = useTranslation()
  const title = (
    <Text {...typographyStyles.subheadlineMedium} color="$textPrimary">
      {t('activity.details.recipientDetails')}
    </Text>
  )
  // A row with a country puts its text beside the flag at the end and leaves the plain value
  // empty, or it would show twice. Labels are the keys, so they must differ within one list.
  return (
    <ExpandableCard header={title}>
      {recipientDetailRows(recipient, schema, t, i18n.language).map(({ label, value, countryCode }) =>
        countryCode ? (
          <DetailsStatRow key={label} label={label} value="" trailing={<StatValue icon={<CountryFlag isoCode={countryCode} size={16} />}>{value}</StatValue>} />
        ) : (
          <DetailsStatRow key={label} label={label} value={value} />
        ),
      )}
    </ExpandableCard>
  )
}
