/*
 * Shows a failure with a title, an explanation and possible causes, above a column of buttons.
 * Retrying is always offered and comes last, while the other ways out appear only when the caller
 * passes a handler for them.
 */
import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import { CloseIcon } from '@/icons'
import { Button } from '@/ui'
import { KYC_HERO_GLYPH_SIZE, KycBenefits, KycFlowLayout, KycHero, type KycBenefit } from '../frame'

export type KycErrorHint = KycBenefit

type KycErrorScreenProps = {
  title: string
  /**
   * Without it a general line about common issues is shown. An empty text counts as given and
   * leaves the subtitle empty.
   */
  message?: string
  /** What may have gone wrong. */
  hints: readonly KycErrorHint[]
  onRetry: () => void
  onLater?: () => void
  onOpenSettings?: () => void
  onOpenHosted?: () => void
}

export function KycErrorScreen({ title, message, hints, onRetry, onLater, onOpenSettings, onOpenHosted }: KycErrorScreenProps) {
  const { t } = useTranslation()
  // The order here is the order on the screen. A pair whose handler is undefined renders no
  // button, and since the label is also the React key, no two labels may be the same.
  const others = [
    [t('kyc.common.continueVerificationLater'), onLater],
    [t('permissions.openSettings'), onOpenSettings],
    [t('profile.kyc.hostedCta'), onOpenHosted],
  ] as const
  return (
    <KycFlowLayout
      tint="error"
      footer={
        <View style={{ gap: 16 }}>
          {others.map(
            ([label, press]) =>
              press && (
                <Button key={label} fullWidth variant="secondary" onPress={press}>
                  {label}
                </Button>
              ),
          )}
          <Button fullWidth onPress={onRetry}>
            {t('kyc.error.tryAgain')}
          </Button>
        </View>
      }
    >
      <KycHero icon={<CloseIcon size={KYC_HERO_GLYPH_SIZE} />} title={title} subtitle={message ?? t('kyc.error.commonIssues')} />
      {hints.length > 0 && <KycBenefits rows={hints} />}
    </KycFlowLayout>
  )
}
