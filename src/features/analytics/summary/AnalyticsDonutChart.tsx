/*
 * Draws the ring of one mode with a label in its middle, in a full and an empty form. The full one
 * turns categories into arcs and passes the formatted total and count to the label; the empty one
 * shows a plain ring and a zero amount. Both have the same size, so swapping them moves nothing
 * around them.
 */
import { useMemo } from 'react'
import { useTranslation } from '@/i18n'
import { formatFiatAmount } from '@/money'
import { useMainCurrencyCode } from '@/money/main-currency'
import { Text } from '@/ui'
import { ANALYTICS_DONUT_SIZE, Donut, DonutLabel, DonutSegmentPath, DonutTotal, PlainRing, ringIn } from '@/ui/donut'
import { typographyStyles } from '@/ui/tokens'
import { buildAnalyticsDonutSegments } from './donut-segments'
import { modeAmount } from './mode-amount'
import { getAnalyticsTransactionCountKey, type AnalyticsMode, type AnalyticsSummary } from './summary'

/**
 * Worked out once, as the size is constant. The one centre serves both across and down.
 */
const { center, radius } = ringIn(ANALYTICS_DONUT_SIZE)

/** What was spent or received, by category. */
export function AnalyticsDonutChart({ summary, mode }: { summary: AnalyticsSummary; mode: AnalyticsMode }) {
  const { t } = useTranslation()
  const { categories, totalAmount, currency, transactionCount } = summary
  // Centre and radius stay the same, so the categories alone decide when the arcs are laid again.
  const segments = useMemo(() => buildAnalyticsDonutSegments(categories, center, center, radius), [categories])
  const count = t(getAnalyticsTransactionCountKey(transactionCount), { count: transactionCount })
  return (
    <Donut size={ANALYTICS_DONUT_SIZE} label={<AnalyticsCenterLabel mode={mode} amount={modeAmount(totalAmount, currency, mode)} count={count} />}>
      {segments.map(({ id, path, color }) => (
        <DonutSegmentPath key={id} path={path} color={color} />
      ))}
    </Donut>
  )
}

export function AnalyticsEmptyDonut({ mode }: { mode: AnalyticsMode }) {
  // Asked for without a sign in both modes. The currency is the main one, as this form is given no
  // summary to take it from.
  const nothing = formatFiatAmount('0', useMainCurrencyCode(), { signed: false })
  return (
    <Donut size={ANALYTICS_DONUT_SIZE} label={<AnalyticsCenterLabel mode={mode} amount={nothing} />}>
      <PlainRing size={ANALYTICS_DONUT_SIZE} />
    </Donut>
  )
}

/**
 * Without a count its line is left out, which is how the empty ring shows just mode and amount.
 */
function AnalyticsCenterLabel({ mode, amount, count }: { mode: AnalyticsMode; amount: string; count?: string }) {
  const { t } = useTranslation()
  return (
    <DonutLabel size={ANALYTICS_DONUT_SIZE}>
      <Text {...typographyStyles.subheadlineRegular} color="$textSecondary" textAlign="center">
        {t(mode === 'spending' ? 'analytics.spending' : 'analytics.received')}
      </Text>
      <DonutTotal textStyle="xlTitleEmphasized">{amount}</DonutTotal>
      {count === undefined ? null : (
        <Text {...typographyStyles.footnoteRegular} color="$textTertiary" textAlign="center">
          {count}
        </Text>
      )}
    </DonutLabel>
  )
}
