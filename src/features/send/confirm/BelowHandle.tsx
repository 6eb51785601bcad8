/*
 * Renders the two texts that can stand below the handle: a status that changes on a timer, and an
 * alert that explains a failure. The status follows the clock alone, so it says nothing about how
 * far the transfer has really come.
 */
import { useEffect, useState } from 'react'
import { View } from 'react-native'
import type { Explanation } from '@/failures'
import { useTranslation } from '@/i18n'
import { ShimmerText, Text } from '@/ui'
import { typographyStyles } from '@/ui/tokens'
import { failureText } from './failure-text'
import { SEND_CONFIRM_HINT_LINE_HEIGHT, SEND_CONFIRM_STATUS_SHIMMER_MS, SEND_CONFIRM_STATUS_STEP_MS } from './measures'

/**
 * Each entry is the end of a translation key, so a new step also needs its text under
 * `send.confirm.processing`.
 */
const STEPS = ['preparing', 'connecting', 'transferring'] as const

/** What a bank transfer does meanwhile, one text after the other. */
export function SendConfirmStatusText() {
  const { t } = useTranslation()
  const [step, setStep] = useState(0)
  useEffect(() => {
    // The remainder leads from the last step back to the first: 0, 1, 2, 0. The updater receives
    // the current step, so the effect needs no dependency on it.
    const steps = setInterval(() => setStep((now) => (now + 1) % STEPS.length), SEND_CONFIRM_STATUS_STEP_MS)
    return () => clearInterval(steps)
  }, [])
  return <ShimmerText text={t(`send.confirm.processing.${STEPS[step]!}`)} height={SEND_CONFIRM_HINT_LINE_HEIGHT} shimmerMs={SEND_CONFIRM_STATUS_SHIMMER_MS} />
}

export function SendConfirmErrorMessage({ why }: { why: Explanation }) {
  const { t } = useTranslation()
  return (
    <View role="alert" style={{ width: '100%', gap: 8 }}>
      <Text {...typographyStyles.title3Emphasized} color="$textPrimary" textAlign="center">
        {t('send.confirm.error.title')}
      </Text>
      <Text {...typographyStyles.subheadlineRegular} color="$textSecondary" textAlign="center">
        {failureText(why, t)}
      </Text>
    </View>
  )
}
