/*
 * Thanks for a deposit in place of the amount screen: the amount, then a line with the flag and
 * the balance it went to. It keeps no state and works nothing out; the texts come in ready, and
 * the one way on is `onOkay`. The touch shield is there because a second quick tap on "Pay" would
 * otherwise fall on "Okay" and leave before the thanks are read.
 */
import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useTranslation } from '@/i18n'
import { CountryFlag, Text, TouchShield } from '@/ui'
import { CompletionCopy, SheenBackground, SparkleFieldOverlay, type SparklePoint } from '@/ui/completion'
import { spacingTokens, typographyStyles } from '@/ui/tokens'

/**
 * Fixed and outside the component, so the points keep their places from one render to the next.
 */
const SPARKLES: readonly SparklePoint[] = [
  { x: 0.12, y: 0.18, r: 1.2, opacity: 0.35 },
  { x: 0.78, y: 0.12, r: 1, opacity: 0.25 },
  { x: 0.88, y: 0.42, r: 1.4, opacity: 0.3 },
  { x: 0.24, y: 0.72, r: 1.1, opacity: 0.2 },
  { x: 0.62, y: 0.84, r: 1.3, opacity: 0.28 },
  { x: 0.44, y: 0.28, r: 0.9, opacity: 0.18 },
  { x: 0.08, y: 0.52, r: 1, opacity: 0.22 },
  { x: 0.92, y: 0.68, r: 1.2, opacity: 0.24 },
]

/**
 * `amountLabel` is already formatted with its unit, such as '0.5 SOL'. `currencySymbol` goes into
 * the name of the balance, and `countryCode` serves the flag alone.
 */
type DepositApplePaySuccessViewProps = { amountLabel: string; currencySymbol: string; countryCode: string; onOkay: () => void }

export function DepositApplePaySuccessView({ amountLabel, currencySymbol, countryCode, onOkay }: DepositApplePaySuccessViewProps) {
  const { t } = useTranslation()
  // This view replaces the whole amount screen with its header and footer, so it has to keep clear
  // of all four edges by itself.
  const { top, bottom, left, right } = useSafeAreaInsets()
  return (
    <View style={{ flex: 1, paddingTop: top, paddingLeft: left, paddingRight: right, paddingBottom: bottom + spacingTokens.footerBottomGap }}>
      <SheenBackground />
      <SparkleFieldOverlay points={SPARKLES} />
      <CompletionCopy title={t('deposit.applePay.success.youDeposited')} amount={amountLabel} button={t('deposit.applePay.success.okay')} onPress={onOkay}>
        <View style={{ flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 }}>
          <Text {...typographyStyles.subheadlineRegular} color="$textSecondary">
            {t('deposit.applePay.success.to')}
          </Text>
          <CountryFlag isoCode={countryCode} size={24} />
          <Text {...typographyStyles.subheadlineEmphasized} color="$textPrimary" flexShrink={1} numberOfLines={1}>
            {t('deposit.applePay.success.balance', { currency: currencySymbol })}
          </Text>
        </View>
      </CompletionCopy>
      {/* "Okay" stands where "Pay" stood. */}
      <TouchShield since="paid" />
    </View>
  )
}
