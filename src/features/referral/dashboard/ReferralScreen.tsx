/*
 * Turns the partner's record and the claimable balance into the dashboard page. Until there is a
 * summary it shows a skeleton or the page that says the record is unavailable. With one it shows
 * the dashboard and, once somebody has been referred, a button for claiming. The button only calls
 * onClaimPress, so no claim is sent from here.
 */
import { useEffect } from 'react'
import { useTranslation } from '@/i18n'
import { InfoIcon } from '@/icons'
import { Button } from '@/ui'
import { APP_HEADER_ICON_SIZE, AppHeaderCircleButton } from '@/ui/header-buttons'
import { AppScreenShell } from '@/ui/layout'
import { useReferralStore } from '../referral-store'
import { useClaimableBalance } from '../summary/use-claimable-balance'
import { useReferralMoney } from '../summary/use-referral-money'
import { useReferralSummary } from '../summary/use-referral-summary'
import { ReferralDashboard } from './ReferralDashboard'
import { ReferralSummarySkeleton } from './ReferralSummarySkeleton'
import { ReferralUnavailable } from './ReferralUnavailable'

type ReferralScreenProps = {
  onBack: () => void
  onHowItWorksPress: () => void
  onClaimPress: () => void
}

/** What the people whom a partner has brought have earned the partner. */
export function ReferralScreen({ onBack, onHowItWorksPress, onClaimPress }: ReferralScreenProps) {
  const { t } = useTranslation()
  const money = useReferralMoney()
  const { summary, isLoading, isError, isAsking, refetch } = useReferralSummary()
  const { claimable, canClaim } = useClaimableBalance()
  // Handed back by the effect below as its cleanup, so it runs when the page unmounts and not when
  // it mounts.
  const resetClaim = useReferralStore((store) => store.resetClaim)
  // The pages of a claim lie above this one, which stays: their outcome goes with it.
  useEffect(() => resetClaim, [resetClaim])

  // Decided by the summary and not by the error: a failed refetch that leaves earlier data in
  // place keeps the dashboard on screen.
  if (!summary) {
    return (
      <AppScreenShell onBack={onBack}>
        {isLoading ? <ReferralSummarySkeleton /> : <ReferralUnavailable onRetry={isError ? refetch : undefined} isRetrying={isAsking} />}
      </AppScreenShell>
    )
  }

  // An unknown amount stays null for the dashboard. The button's label gets an empty text in its
  // place, and trim removes a space left at the end.
  const amount = claimable === null ? null : money(claimable, summary.currency)
  return (
    <AppScreenShell
      onBack={onBack}
      headerRight={
        <AppHeaderCircleButton accessibilityLabel={t('referral.partner.howItWorks.title')} onPress={onHowItWorksPress}>
          <InfoIcon size={APP_HEADER_ICON_SIZE} />
        </AppHeaderCircleButton>
      }
      footer={
        summary.referredUsers > 0 && (
          <Button fullWidth disabled={!canClaim} onPress={onClaimPress}>
            {t('referral.partner.claimCta', { amount: amount ?? '' }).trim()}
          </Button>
        )
      }
    >
      <ReferralDashboard summary={summary} claimable={amount} />
    </AppScreenShell>
  )
}
