import { useEffect, useState } from 'react'
import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import { ShimmerText, Text } from '@/ui'
import { typographyStyles } from '@/ui/tokens'
import { SEND_CONFIRM_HINT_LINE_HEIGHT, SEND_CONFIRM_STATUS_SHIMMER_MS, SEND_CONFIRM_STATUS_STEP_MS } from './measures'

const STEPS = ['preparing', 'connecting', 'transferring'] as const

/** What a bank transfer does meanwhile, one text after the other. */
export function SendConfirmStatusText() {
  const { t } = useTranslation()
  const [step, setStep] = useState(0)
  useEffect(() => {
    const steps = setInterval(() => setStep((now) => (now + 1) % STEPS.length), SEND_CONFIRM_STATUS_STEP_MS)
    return () => clearInterval(steps)
  }, [])
  return <ShimmerText text={t(`send.confirm.processing.${STEPS[step]!}`)} height={SEND_CONFIRM_HINT_LINE_HEIGHT} shimmerMs={SEND_CONFIRM_STATUS_SHIMMER_MS} />
}

/** `message` is absent where nobody knows more than that it failed. */
export function SendConfirmErrorMessage({ message }: { message?: string }) {
  const { t } = useTranslation()
  const again = t('send.confirm.error.subtitle')
  // Some messages say themselves what to do; after one of them it is to look first.
  const saysWhatToDo =
    message !== undefined && (message === t('dynamic.errors.transferAlreadySubmitted') || message.toLowerCase().includes(t('send.confirm.error.tryAgain').toLowerCase()))
  return (
    <View role="alert" style={{ width: '100%', gap: 8 }}>
      <Text {...typographyStyles.title3Emphasized} color="$textPrimary" textAlign="center">
        {t('send.confirm.error.title')}
      </Text>
      <Text {...typographyStyles.subheadlineRegular} color="$textSecondary" textAlign="center">
        {!message ? again : saysWhatToDo ? message : `${message}\n${again}`}
      </Text>
    </View>
  )
}
