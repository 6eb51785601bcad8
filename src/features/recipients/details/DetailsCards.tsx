/*
 * Draws the totals of a recipient and, below them, the bank details if there are any. The totals
 * come from a hook that is also told whether the drawer is open, while the bank rows are worked
 * out from the recipient itself. Who the recipient is decides the rest of the first group: a
 * friend adds what was received, a crypto wallet adds its address.
 */
import { StatValue } from '@/features/movements'
import { useTranslation } from '@/i18n'
import { formatMoneyAmount } from '@/money'
import { DetailsStatGroup, DetailsStatRow, Skeleton } from '@/ui'
import { SavedRecipientMiniIcon } from '../avatar'
import { bankDetailLabels, getBankDetailRows } from '../bank'
import type { SendRecipient } from '../recipient'
import { useRecipientDetailsStats } from './use-recipient-details-stats'

/** What went to the recipient, and where it goes. */
export function DetailsCards({ recipient, open }: { recipient: SendRecipient; open: boolean }) {
  const { t } = useTranslation()
  const { totalSent, totalReceived, currency } = useRecipientDetailsStats(recipient, open)
  // The labels become React keys below, so they have to differ from each other. With no rows the
  // second group is left out, rather than drawn empty.
  const bankRows = getBankDetailRows(recipient, bankDetailLabels(t))
  return (
    <>
      <DetailsStatGroup>
        <Total label={t('send.recipientDetails.totalSent')} amount={totalSent} currency={currency} />
        {recipient.kind === 'friend' && <Total label={t('send.recipientDetails.totalReceived')} amount={totalReceived} currency={currency} />}
        {recipient.kind === 'cryptoWallet' && (
          <DetailsStatRow
            label={t('send.recipientDetails.wallet')}
            value=""
            trailing={<StatValue icon={<SavedRecipientMiniIcon recipient={recipient} />}>{recipient.address}</StatValue>}
          />
        )}
      </DetailsStatGroup>
      {bankRows.length ? (
        <DetailsStatGroup>
          {bankRows.map(({ label, value }) => (
            <DetailsStatRow key={label} label={label} value={value} />
          ))}
        </DetailsStatGroup>
      ) : null}
    </>
  )
}

/**
 * An undefined amount is one that is not known yet, or could not be fetched, and gets a skeleton.
 * A known amount of "0" is formatted and shown like any other.
 */
const Total = ({ label, amount, currency }: { label: string; amount?: string; currency: string }) =>
  amount === undefined ? (
    <DetailsStatRow label={label} value="" trailing={<Skeleton width={64} />} />
  ) : (
    <DetailsStatRow label={label} value={formatMoneyAmount(amount, currency)} />
  )
