/*
 * Sums up the queue above the list of votes: the number and total of the payouts, then short lines
 * about revocations, withdrawals and the threshold. When part of the queue could not be loaded, a
 * further line says so, and the figures cover what did arrive.
 */
import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import { add, toMoney } from '@/money'
import { Text } from '@/ui'
import { typographyStyles } from '@/ui/tokens'
import { useReferralMoney } from '../summary/use-referral-money'
import type { AdminVoteQueue } from './use-vote-queue'

/** How much waits for the operator, above the votes. */
export function QueueSummary({ queue: { payouts, revokes, withdrawals, isError } }: { queue: AdminVoteQueue }) {
  const { t } = useTranslation()
  const money = useReferralMoney()
  // Amounts are text, so they are added with the money helpers and brought to two decimals after
  // each step: '0' and '1.50' give '1.50', and '2.25' more gives '3.75'.
  const total = payouts.reduce((sum, { amount }) => toMoney(add(sum, amount), 2), '0')
  // Undefined without payouts, which hides the total altogether. Otherwise it lends the total its
  // currency.
  const [first] = payouts
  // Conditions that do not hold leave false here, which is skipped below. The text itself serves
  // as the React key, so no two lines may read the same.
  const lines = [
    revokes.length > 0 && t('referral.admin.revoke.pending', { count: revokes.length }),
    withdrawals.length > 0 && t('referral.admin.withdrawal.pending', { count: withdrawals.length }),
    t('referral.admin.thresholdNote'),
    isError && t('referral.admin.errors.partial'),
  ]
  return (
    <View style={{ gap: 4 }}>
      {first && (
        <>
          <Text {...typographyStyles.subheadlineRegular} color="$textSecondary">
            {t('referral.admin.pendingRelease', { count: payouts.length })}
          </Text>
          <Text {...typographyStyles.title3Emphasized} color="$textPrimary">
            {money(total, first.currency)}
          </Text>
        </>
      )}
      {lines.map(
        (line) =>
          line && (
            <Text key={line} {...typographyStyles.footnoteRegular} color="$textTertiary">
              {line}
            </Text>
          ),
      )}
    </View>
  )
}
