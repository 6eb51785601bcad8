import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import Animated from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useTranslation } from '@/i18n'
import { amountSeparators, tightenCurrencySymbol } from '@/money'
import { useMainCurrencyCode } from '@/money/main-currency'
import { useBackRules } from '@/navigation'
import { Button, Text } from '@/ui'
import {
  COMPLETION_DISPERSE_DELAY_MS,
  CompletionSparkleOverlay,
  resolveAmountHeroTypography,
  triggerCompletionSuccessHaptics,
  useCompletionAmountReveal,
  useCompletionReveal,
} from '@/ui/completion'
import { colors, spacingTokens, typographyStyles } from '@/ui/tokens'
import { formatSwapAmount, formatSwapGiveAmount, type SwapQuoteSnapshot } from '../session'
import { SwapSuccessBackground } from './SwapSuccessBackground'

type SwapSuccessScreenProps = {
  /** As it was confirmed. */
  quote: SwapQuoteSnapshot
  /** It goes on, and the activity list will tell how it ends. */
  pending?: boolean
  onDone: () => void
}

export function SwapSuccessScreen({ quote, pending = false, onDone }: SwapSuccessScreenProps) {
  const { t } = useTranslation()
  const { top, bottom, left, right } = useSafeAreaInsets()
  const marks = amountSeparators(useMainCurrencyCode())
  const { from, to, request, result } = quote
  const received = tightenCurrencySymbol(formatSwapAmount(result.toAmountMin, to, true))

  useEffect(triggerCompletionSuccessHaptics, [])
  useBackRules(() => true, false)

  const amountStyle = useCompletionAmountReveal()
  const titleStyle = useCompletionReveal(COMPLETION_DISPERSE_DELAY_MS)
  const givenStyle = useCompletionReveal(COMPLETION_DISPERSE_DELAY_MS + 140, 12)
  const doneStyle = useCompletionReveal(COMPLETION_DISPERSE_DELAY_MS + 260, 10)
  return (
    <View style={styles.screen}>
      <SwapSuccessBackground />
      <CompletionSparkleOverlay originY={0.44} />
      <View style={[styles.content, { paddingTop: top, paddingLeft: left, paddingRight: right }]}>
        <View style={styles.texts}>
          <Animated.View style={titleStyle}>
            <Text {...typographyStyles.title3Emphasized} color="$textPrimary" textAlign="center">
              {t(pending ? 'swap.success.pending' : 'swap.success.received')}
            </Text>
          </Animated.View>
          <Animated.View style={amountStyle}>
            <Text {...resolveAmountHeroTypography(received)} color="$textPrimary" textAlign="center" numberOfLines={1} adjustsFontSizeToFit minimumFontScale={0.5}>
              {received}
            </Text>
          </Animated.View>
          <Animated.View style={givenStyle}>
            <Text {...typographyStyles.bodyMedium} color="$textSecondary" textAlign="center">
              {`${t('swap.success.for')} ${formatSwapGiveAmount(request.amount, from, marks)}`}
            </Text>
          </Animated.View>
        </View>
        <Animated.View style={[styles.footer, { paddingBottom: bottom + spacingTokens.footerBottomGap }, doneStyle]}>
          <Button fullWidth onPress={onDone}>
            {t('swap.done')}
          </Button>
        </Animated.View>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.surface.primary },
  content: { flex: 1 },
  texts: { flex: 1, justifyContent: 'center', gap: spacingTokens.itemGap, paddingHorizontal: spacingTokens.screenPadding },
  footer: { padding: spacingTokens.screenPadding },
})
