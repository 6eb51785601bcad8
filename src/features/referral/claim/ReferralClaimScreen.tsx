/*
 * Lets the user look over a claim and confirm it. The sums come from the summary and balance
 * hooks, and the summary query is fetched again on opening; whether a claim already runs comes
 * from the referral store. Confirming opens the following page first and then starts the claim in
 * the store, so the outcome is told there and not here.
 */
import { useEffect } from 'react'
import { View } from 'react-native'
import { queryClient } from '@/api/query-client'
import type { ReadPasscode } from '@/features/payments'
import { useTranslation } from '@/i18n'
import { isPositive } from '@/money'
import { Button, DetailsStatGroup, DetailsStatRow, Skeleton, Text } from '@/ui'
import { AppScreenShell } from '@/ui/layout'
import { spacingTokens, typographyStyles } from '@/ui/tokens'
import { isClaimRunning, useReferralStore } from '../referral-store'
import { ReferralAmount } from '../summary/ReferralAmount'
import { useClaimableBalance } from '../summary/use-claimable-balance'
import { useReferralMoney } from '../summary/use-referral-money'
import { REFERRAL_ME_QUERY_KEY, useReferralSummary } from '../summary/use-referral-summary'
import { createClaimSubmitter } from './claim-submitter'

type ReferralClaimScreenProps = {
  onBack: () => void
  /** Opens the page that follows the claim. */
  onSubmitted: () => void
  /**
   * Called by the submitter only after the service has handed out a message to sign, not at the
   * press itself.
   */
  resolvePasscode: ReadPasscode
}

export function ReferralClaimScreen({ onBack, onSubmitted, resolvePasscode }: ReferralClaimScreenProps) {
  const { t } = useTranslation()
  const money = useReferralMoney()
  const { summary } = useReferralSummary()
  const { claimable, currency, canClaim } = useClaimableBalance()
  // Selects a boolean instead of the claim, so the step from 'checking' to 'submitted' alone
  // causes no render here.
  const isBusy = useReferralStore(({ claim }) => isClaimRunning(claim))
  const submitClaim = useReferralStore((store) => store.submitClaim)

  // A claim that the app did not see to its end may have been paid since.
  useEffect(() => void queryClient.refetchQueries({ queryKey: REFERRAL_ME_QUERY_KEY }), [])

  // Null means that the balance is not known yet, which is not the same as zero: zero is written
  // out as money, null shows skeletons.
  const amount = claimable === null ? null : money(claimable, currency)
  // Spread into both the claimed and the received row, which therefore show the same figure.
  const amountRow = { value: amount ?? '', trailing: amount === null && <Skeleton width={80} /> }
  // Without a known balance a press does nothing. The store gets the plain claimable value, not
  // the formatted text. The claim is not awaited, since the submitter turns its errors into an
  // outcome that the next page reads from the store.
  const confirm = () => {
    if (claimable === null) return
    onSubmitted()
    void submitClaim(createClaimSubmitter(resolvePasscode), claimable, currency)
  }
  return (
    <AppScreenShell
      onBack={onBack}
      footer={
        <Button fullWidth loading={isBusy} disabled={!canClaim} onPress={confirm}>
          {t('referral.claim.confirmCta')}
        </Button>
      }
    >
      <View style={{ padding: spacingTokens.screenPadding, gap: spacingTokens.blockGap }}>
        <ReferralAmount amount={amount} />
        <View style={{ gap: 12 }}>
          <Text {...typographyStyles.title3Emphasized} color="$textPrimary">
            {t('referral.claim.title')}
          </Text>
          <DetailsStatGroup>
            <DetailsStatRow label={t('referral.claim.amount')} {...amountRow} />
            <DetailsStatRow label={t('referral.claim.youReceive')} {...amountRow} />
            <DetailsStatRow label={t('referral.claim.to')} value={t('referral.claim.toWallet')} />
            <DetailsStatRow label={t('referral.claim.sentAs')} value={t('referral.claim.onChain')} />
            <DetailsStatRow label={t('referral.claim.networkFee')} value={t('referral.claim.sponsored')} />
            {summary && isPositive(summary.revenues) && <DetailsStatRow label={t('referral.claim.remainingRevenue')} value={money(summary.revenues, summary.currency)} />}
          </DetailsStatGroup>
          <Text {...typographyStyles.footnoteRegular} color="$textSecondary">
            {t('referral.claim.irreversible')}
          </Text>
        </View>
      </View>
    </AppScreenShell>
  )
}
