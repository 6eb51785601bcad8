/*
 * Follows the claim held in the referral store until it ends. The store's claim decides what is
 * drawn: while it runs there is a spinner and neither footer nor way back, and afterwards an icon
 * and the buttons appear. Trying again starts a new attempt in the same store, so the screen
 * follows that one through the same subscription. A settled claim has the summary, portfolio and
 * history queries read again.
 */
import { useEffect } from 'react'
import { ActivityIndicator, View } from 'react-native'
import { PORTFOLIO_QUERY_KEY, TRANSACTION_HISTORY_QUERY_KEY } from '@/api'
import { readAgain } from '@/api/query-client'
import type { ReadPasscode } from '@/features/payments'
import { useTranslation } from '@/i18n'
import { CheckIcon, WarningIcon } from '@/icons'
import { useBackRules } from '@/navigation'
import { Button, Text } from '@/ui'
import { AppScreenShell } from '@/ui/layout'
import { IconTile } from '@/ui/settings'
import { colors, spacingTokens, typographyStyles } from '@/ui/tokens'
import { useReferralStore } from '../referral-store'
import { useReferralMoney } from '../summary/use-referral-money'
import { REFERRAL_ME_QUERY_KEY } from '../summary/use-referral-summary'
import { createClaimSubmitter } from './claim-submitter'
import { claimResultTexts } from './claim-result-texts'

type ReferralClaimResultScreenProps = { onDone: () => void; resolvePasscode: ReadPasscode }

/** Follows the running claim. Nobody leaves before its outcome. */
export function ReferralClaimResultScreen({ onDone, resolvePasscode }: ReferralClaimResultScreenProps) {
  const { t } = useTranslation()
  const money = useReferralMoney()
  const claim = useReferralStore((store) => store.claim)
  const submitClaim = useReferralStore((store) => store.submitClaim)
  const { state, amount, currency, signature, errorCode, unknownClaimId } = claim
  const isFailed = state === 'failed'
  // Every state but 'failed' and 'settled' counts as running, 'idle' included, so the screen is
  // already locked when it opens before the store has taken up the claim.
  const isInFlight = !isFailed && state !== 'settled'
  const { title, body } = claimResultTexts(claim)

  // The same flag withholds onBack below. The two have to agree, or one way out would stay open
  // while the claim runs.
  useBackRules(() => isInFlight, !isInFlight)
  // Depends on the state alone, so later renders of a settled claim do not ask again.
  useEffect(() => {
    if (state === 'settled') void readAgain(REFERRAL_ME_QUERY_KEY, PORTFOLIO_QUERY_KEY, TRANSACTION_HISTORY_QUERY_KEY)
  }, [state])

  // A failed attempt with unknownClaimId may still pay, so the summary is asked for on the way
  // out. A settled one has had its re-read in the effect above.
  const leave = () => {
    if (unknownClaimId) void readAgain(REFERRAL_ME_QUERY_KEY)
    onDone()
  }
  // Amount and currency come from the claim in the store, so the new attempt shows the same sum as
  // the failed one. The button is left out for 'stillProcessing', where the earlier claim still
  // goes on.
  const tryAgain = () => void submitClaim(createClaimSubmitter(resolvePasscode), amount, currency)
  return (
    <AppScreenShell
      scrollable={false}
      onBack={isInFlight ? undefined : leave}
      footer={
        !isInFlight && (
          <View style={{ gap: 12 }}>
            {isFailed && errorCode !== 'stillProcessing' && (
              <Button fullWidth onPress={tryAgain}>
                {t('referral.claim.result.tryAgain')}
              </Button>
            )}
            <Button fullWidth variant={isFailed ? 'secondary' : 'primary'} onPress={leave}>
              {t('referral.claim.result.done')}
            </Button>
          </View>
        )
      }
    >
      <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center', padding: spacingTokens.screenPadding, gap: 16 }}>
        <View style={{ height: 56, justifyContent: 'center' }}>
          {isInFlight ? <ActivityIndicator size="large" color={colors.text.primary} /> : <Outcome isFailed={isFailed} />}
        </View>
        <View aria-live="polite" style={{ gap: 8, maxWidth: '100%' }}>
          <Text {...typographyStyles.title3Emphasized} color="$textPrimary" textAlign="center">
            {t(title)}
          </Text>
          <Text {...typographyStyles.subheadlineRegular} color="$textSecondary" textAlign="center">
            {t(body, { amount: money(amount, currency) })}
          </Text>
          {signature && (
            <Text {...typographyStyles.footnoteRegular} color="$textTertiary" textAlign="center" numberOfLines={1}>
              {t('referral.claim.result.signature', { signature })}
            </Text>
          )}
        </View>
      </View>
    </AppScreenShell>
  )
}

const Outcome = ({ isFailed }: { isFailed: boolean }) => (
  <IconTile size={56} Icon={isFailed ? WarningIcon : CheckIcon} backgroundColor={isFailed ? colors.accent.red : colors.accent.green} />
)
