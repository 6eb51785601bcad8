import type { ReactNode } from 'react'
import { View } from 'react-native'
import Animated from 'react-native-reanimated'
import { useTranslation } from '@/i18n'
import { Button, Text } from '@/ui'
import {
  COMPLETION_DISPERSE_DELAY_MS,
  CompletionSparkleOverlay,
  resolveAmountHeroTypography,
  useCompletionAmountReveal,
  useCompletionReveal,
} from '@/ui/completion'
import { spacingTokens, typographyStyles } from '@/ui/tokens'

type TransferSuccessCopyProps = {
  title: string
  amountLabel: string
  /** The rows below the amount. */
  children?: ReactNode
  onOkay: () => void
}

/** What has moved, coming into sight piece by piece. */
export function TransferSuccessCopy({ title, amountLabel, children, onOkay }: TransferSuccessCopyProps) {
  const { t } = useTranslation()
  const amountStyle = useCompletionAmountReveal()
  const titleStyle = useCompletionReveal(COMPLETION_DISPERSE_DELAY_MS)
  const rowsStyle = useCompletionReveal(COMPLETION_DISPERSE_DELAY_MS + 140, 12)
  const okayStyle = useCompletionReveal(COMPLETION_DISPERSE_DELAY_MS + 260, 10)
  return (
    <View style={{ flex: 1 }}>
      <CompletionSparkleOverlay />
      <View style={{ flex: 1, justifyContent: 'center', gap: spacingTokens.itemGap, paddingHorizontal: spacingTokens.screenPadding }}>
        <Animated.View style={titleStyle}>
          <Text {...typographyStyles.title3Emphasized} color="$textPrimary" textAlign="center">
            {title}
          </Text>
        </Animated.View>
        <Animated.View style={amountStyle}>
          <HeroAmount label={amountLabel} />
        </Animated.View>
        <Animated.View style={rowsStyle}>{children}</Animated.View>
      </View>
      <Animated.View style={[{ paddingHorizontal: spacingTokens.screenPadding }, okayStyle]}>
        <Button fullWidth onPress={onOkay}>
          {t('send.success.okay')}
        </Button>
      </Animated.View>
    </View>
  )
}

/** On one line, as large as fits. */
export const HeroAmount = ({ label }: { label: string }) => (
  <Text {...resolveAmountHeroTypography(label)} color="$textPrimary" textAlign="center" numberOfLines={1} adjustsFontSizeToFit minimumFontScale={0.5}>
    {label}
  </Text>
)
