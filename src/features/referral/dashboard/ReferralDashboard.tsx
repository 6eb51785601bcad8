/*
 * Lays out a partner's referral figures from a summary that the parent has already loaded. It
 * fetches nothing itself: the sums are formatted in the summary's currency and passed on to the
 * amount, the rows and the cards. The number of referred users decides between the full layout and
 * the empty one, and the code with its copy button is part of both.
 */
import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import { DollarIcon, InfoIcon, UserIcon } from '@/icons'
import { DetailsStatGroup, DetailsStatRow, Text } from '@/ui'
import { colors, spacingTokens, typographyStyles } from '@/ui/tokens'
import { ReferralAmount } from '../summary/ReferralAmount'
import type { ReferralSummary } from '../summary/referral-summary'
import { useReferralMoney } from '../summary/use-referral-money'
import { copyReferralCode } from './copy-code'
import { NoReferrals } from './NoReferrals'
import { ReferralCodeChip } from './ReferralCodeChip'
import { ReferralMetricCard, ReferralMetricCardsRow } from './ReferralMetricCard'

/** `claimable` is written out; null while nobody knows it. */
export function ReferralDashboard({ summary, claimable }: { summary: ReferralSummary; claimable: string | null }) {
  const { t } = useTranslation()
  // For the sums of the summary only. `claimable` arrives formatted and goes to ReferralAmount as
  // it is, null included.
  const money = useReferralMoney()
  const { code, currency, locked, revenues, claimedToDate, referredUsers, earnedThisMonth } = summary
  // With 0 referred users NoReferrals replaces the amount, and the rows and metric cards are left
  // out; from 1 on all of them are shown.
  const hasReferrals = referredUsers > 0
  return (
    <View style={{ padding: spacingTokens.screenPadding, gap: spacingTokens.blockGap }}>
      {hasReferrals ? <ReferralAmount amount={claimable} /> : <NoReferrals />}
      {locked && <PausedNotice />}
      {hasReferrals && (
        <DetailsStatGroup>
          <DetailsStatRow label={t('referral.partner.revenues')} value={money(revenues, currency)} />
          <DetailsStatRow label={t('referral.partner.claimedToDate')} value={money(claimedToDate, currency)} />
        </DetailsStatGroup>
      )}
      <View style={{ gap: 8 }}>
        <ReferralCodeChip code={code} onCopy={copyReferralCode} />
        <Text {...typographyStyles.footnoteRegular} color="$textTertiary" textAlign="center">
          {t('referral.partner.codeCaption')}
        </Text>
      </View>
      {hasReferrals && (
        <ReferralMetricCardsRow>
          <ReferralMetricCard icon={<UserIcon size={20} />} value={String(referredUsers)} label={t('referral.partner.referredUsers')} />
          <ReferralMetricCard icon={<DollarIcon size={20} />} value={money(earnedThisMonth, currency)} label={t('referral.partner.earnedThisMonth')} />
        </ReferralMetricCardsRow>
      )}
    </View>
  )
}

/**
 * Shown whenever the summary is locked, with or without referrals. It only informs: the code below
 * can still be copied.
 */
function PausedNotice() {
  const { t } = useTranslation()
  return (
    <View style={{ flexDirection: 'row', gap: 12, padding: 16, borderRadius: 20, backgroundColor: colors.surface.secondary }}>
      <InfoIcon size={20} />
      <Text {...typographyStyles.footnoteRegular} color="$textSecondary" flex={1}>
        {t('referral.partner.locked')}
      </Text>
    </View>
  )
}
