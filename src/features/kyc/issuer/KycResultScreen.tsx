/*
 * Tells how the check ended, with one look for each verdict. Verdict and reason are taken together
 * as one value, and the last one that was given stays on show when both turn null. Without a known
 * verdict the page asks for corrections and lists the issuer's reasons. The buttons only call the
 * handlers of the owner.
 */
import { useMemo } from 'react'
import { View } from 'react-native'
import { codeText, useTranslation } from '@/i18n'
import { Text } from '@/ui'
import { useLastGiven } from '@/ui/hooks'
import { typographyStyles } from '@/ui/tokens'
import { KycOutcome } from '../pages'
import { splitRainReasons, type KycVerdict } from './verdict'

/**
 * Verdict and reason can be null independently: a final verdict may come without reasons, and
 * reasons may come without a verdict.
 */
type KycResultScreenProps = {
  verdict: KycVerdict | null
  /** The issuer's codes, joined by commas. */
  reason: string | null
  onDone: () => void
  onRetry: () => void
  /**
   * For the pages on which something has to be corrected or accepted. Without it their main button
   * calls onRetry.
   */
  onResubmit?: () => void
}

export function KycResultScreen({ verdict, reason, onDone, onRetry, onResubmit = onRetry }: KycResultScreenProps) {
  const { t } = useTranslation()
  // The answers are cleared while the page is still closing. It keeps its look. A refusal that is not final has reasons alone.
  const shown = useLastGiven(useMemo(() => (verdict || reason ? { verdict, reason } : null), [verdict, reason]))

  // The way out of each page that is not a success. It calls the same onDone as the main button of
  // the success page.
  const later = { label: t('kyc.common.continueVerificationLater'), onPress: onDone }
  switch (shown?.verdict) {
    case 'approved':
      return (
        <KycOutcome look="success" title={t('kyc.result.successTitle')} body={t('kyc.result.successSubtitle')} main={{ label: t('kyc.result.done'), onPress: onDone }} />
      )
    // A final refusal gets no main button, because neither a retry nor a resubmission is on offer
    // here.
    case 'rejected':
      return <KycOutcome look="error" title={t('kyc.result.terminalTitle')} body={t('kyc.result.terminalBody')} other={later} />
    case 'terms':
      return (
        <KycOutcome
          look="warning"
          title={t('kyc.result.termsTitle')}
          body={t('kyc.result.termsBody')}
          other={later}
          main={{ label: t('kyc.result.termsCta'), onPress: onResubmit }}
        />
      )
    // Reached with a null verdict, as after a refusal that can still be mended, and also while
    // nothing has been given yet. In that second case `shown` is empty and there are no reasons to
    // list.
    default:
      return (
        <KycOutcome
          look="warning"
          title={t('kyc.result.needsInfoTitle')}
          body={t('kyc.result.needsInfoBody')}
          other={later}
          main={{ label: t('kyc.result.needsInfoCta'), onPress: onResubmit }}
        >
          <Reasons codes={splitRainReasons(shown?.reason)} />
        </KycOutcome>
      )
  }
}

/**
 * The place in the list is the key, not the code, so a code that the issuer names twice does not
 * make two equal keys.
 */
function Reasons({ codes }: { codes: readonly string[] }) {
  const { t } = useTranslation()
  // Without codes the heading goes too, or it would stand above nothing.
  if (codes.length === 0) return null
  return (
    <View style={{ width: '100%', gap: 4 }}>
      <Text {...typographyStyles.subheadlineRegular} color="$textSecondary" textAlign="center">
        {t('kyc.result.reasonsHeading')}
      </Text>
      {codes.map((code, at) => (
        <Text key={at} {...typographyStyles.subheadlineRegular} color="$textTertiary" textAlign="center">
          {codeText(t, 'kyc.rejection', code, code)}
        </Text>
      ))}
    </View>
  )
}
