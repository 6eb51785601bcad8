/*
 * Shows the referral terms clause by clause and lets the partner accept them. The footer with the
 * button is there until the record says the terms are accepted; after that a note stands below the
 * clauses. Accepting sends the version found in the record, then reads the record again and only
 * then reports to the caller.
 */
import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import { Button, Problem, Text } from '@/ui'
import { AppScreenShell } from '@/ui/layout'
import { spacingTokens, typographyStyles } from '@/ui/tokens'
import { useAcceptReferralTerms } from '../summary/use-accept-terms'
import { useReferralSummary } from '../summary/use-referral-summary'

/**
 * Each name is part of two translation keys, title and body, and the order here is the order on
 * the page.
 */
const CLAUSES = ['revenueShare', 'hold', 'forfeiture', 'visibility', 'claim'] as const

export function ReferralTermsScreen({ onBack, onAccepted }: { onBack: () => void; onAccepted: () => void }) {
  const { t } = useTranslation()
  const { summary } = useReferralSummary()
  const { mutate, isPending, isError } = useAcceptReferralTerms()
  // Also false while there is no record. The button is then visible but disabled, as there is no
  // version to accept yet.
  const isAccepted = summary?.termsAccepted === true
  // This onSuccess runs after the one in the hook has finished, so onAccepted comes after the
  // record has been read again. It does not run if the page has been unmounted by then.
  const accept = () => summary && mutate(summary.termsVersion, { onSuccess: onAccepted })
  return (
    <AppScreenShell
      onBack={onBack}
      title={t('referral.terms.title')}
      footer={
        !isAccepted && (
          <View style={{ gap: 12 }}>
            {isError && <Problem text={t('referral.terms.acceptFailed')} />}
            <Button fullWidth loading={isPending} disabled={!summary} onPress={accept}>
              {t('referral.terms.accept')}
            </Button>
          </View>
        )
      }
    >
      <View style={{ padding: spacingTokens.screenPadding, gap: 20 }}>
        <Text {...typographyStyles.subheadlineRegular} color="$textSecondary">
          {t('referral.terms.intro')}
        </Text>
        {CLAUSES.map((clause) => (
          <View key={clause} style={{ gap: 4 }}>
            <Text {...typographyStyles.subheadlineMedium} color="$textPrimary">
              {t(`referral.terms.clauses.${clause}.title`)}
            </Text>
            <Text {...typographyStyles.subheadlineRegular} color="$textSecondary">
              {t(`referral.terms.clauses.${clause}.body`)}
            </Text>
          </View>
        ))}
        {isAccepted && (
          <Text {...typographyStyles.footnoteRegular} color="$textTertiary">
            {t('referral.terms.acceptedNote')}
          </Text>
        )}
      </View>
    </AppScreenShell>
  )
}
