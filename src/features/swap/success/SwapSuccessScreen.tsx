/*
 * Shows how an exchange ended and leaves through onDone in either of two forms. Without news it
 * celebrates with haptics and sparkles, and gives the amount received above the amount paid. With
 * news it shows only that text and the button, since the news may concern something other than
 * this success. The end is acknowledged in both cases.
 */
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { newsText, useAcknowledged } from '@/features/payments'
import { useTranslation } from '@/i18n'
import { amountSeparators, tightenCurrencySymbol } from '@/money'
import { useMainCurrencyCode } from '@/money/main-currency'
import { useBackRules } from '@/navigation'
import { Text } from '@/ui'
import { CompletionCopy, CompletionSparkleOverlay, triggerCompletionSuccessHaptics } from '@/ui/completion'
import { colors, spacingTokens, typographyStyles } from '@/ui/tokens'
import { formatSwapAmount, formatSwapGiveAmount, type SwapEnd } from '../session'
import { SwapSuccessBackground } from './SwapSuccessBackground'

export function SwapSuccessScreen({ quote, outcome, received, news, acknowledge, onDone }: SwapEnd & { onDone: () => void }) {
  const { t } = useTranslation()
  const { top, bottom, left, right } = useSafeAreaInsets()
  // The separators follow the main currency, not the language of the app.
  const marks = amountSeparators(useMainCurrencyCode())
  const { from, to, request } = quote

  useAcknowledged(acknowledge)
  // Keyed on news, so ordinary renders do not set off the haptics again.
  useEffect(() => {
    if (!news) triggerCompletionSuccessHaptics()
  }, [news])
  useBackRules(() => true, false)

  // A pending outcome changes only the title; the amount is shown either way. It is shortened, as
  // 0.17851 to 0.1785 SOL, while the amount given keeps all its decimals.
  return (
    <View style={styles.screen}>
      <SwapSuccessBackground />
      {!news && <CompletionSparkleOverlay originY={0.44} />}
      <View style={[styles.content, { paddingTop: top, paddingLeft: left, paddingRight: right, paddingBottom: bottom + spacingTokens.footerBottomGap }]}>
        {news ? (
          <CompletionCopy title={newsText(news, t)} button={t('swap.done')} onPress={onDone} />
        ) : (
          <CompletionCopy
            title={t(outcome === 'pending' ? 'swap.success.pending' : 'swap.success.received')}
            amount={tightenCurrencySymbol(formatSwapAmount(received, to, true))}
            button={t('swap.done')}
            onPress={onDone}
          >
            <Text {...typographyStyles.bodyMedium} color="$textSecondary" textAlign="center">
              {`${t('swap.success.for')} ${formatSwapGiveAmount(request.amount, from, marks)}`}
            </Text>
          </CompletionCopy>
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.surface.primary },
  content: { flex: 1 },
})
