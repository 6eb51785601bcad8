/*
 * Draws a ring that fills with the share of the limit already spent, with the amount in its
 * middle. All sizes follow from the measured width, so the first render only reserves a square and
 * the ring comes after layout.
 */
import { View } from 'react-native'
import { Circle, Path } from 'react-native-svg'
import { useTranslation } from '@/i18n'
import { div, formatMoneyAmount } from '@/money'
import { Skeleton, Text } from '@/ui'
import { buildDonutArcPath, Donut, DONUT_TOP_ANGLE } from '@/ui/donut'
import { useMeasuredWidth } from '@/ui/hooks'
import { colors, typographyStyles } from '@/ui/tokens'

const STROKE = 22
/**
 * The skeleton's box has this line height too, so the text below stays put when the amount
 * arrives.
 */
const LABEL = typographyStyles.title1Emphasized

type SpendingLimitRingProps = {
  /** Absent while it is unknown. */
  spent?: string
  limit: string
  currency: string
}

/** How much of the limit is used up. */
export function SpendingLimitRing({ spent, limit, currency }: SpendingLimitRingProps) {
  const { t } = useTranslation()
  const [width, measure] = useMeasuredWidth()
  const centre = width / 2
  // A stroke lies half on each side of its radius. At a width of 300 the radius is 139, and the
  // ring ends exactly at the edge.
  const radius = centre - STROKE / 2
  // 150 of 600 gives a quarter turn, and overspending stops at a full one. The limit must not be
  // zero; SpendingLimitScreen sees to that. At 0 no arc is drawn, as its round ends could still
  // leave a dot.
  const progress = Math.min(1, div(spent, limit).toNumber())
  // At a width of 300 the text gets 240 of the 256 inside the ring. Before measuring, the sum is
  // negative and becomes 0.
  const label = (
    <View style={{ alignItems: 'center', gap: 4, maxWidth: Math.max(2 * radius - STROKE - 16, 0) }}>
      {spent === undefined ? (
        <View style={{ height: LABEL.lineHeight, justifyContent: 'center' }}>
          <Skeleton width={100} height={20} />
        </View>
      ) : (
        <Text {...LABEL} color="$textPrimary" textAlign="center" numberOfLines={1} adjustsFontSizeToFit>
          {formatMoneyAmount(spent, currency)}
        </Text>
      )}
      <Text {...typographyStyles.subheadlineMedium} color="$textSecondary" textAlign="center">
        {t('cards.spendingLimit.spentThisMonth')}
      </Text>
    </View>
  )
  return (
    <View onLayout={measure} style={{ width: '100%', aspectRatio: 1 }}>
      {width > 0 && (
        <Donut size={width} label={label}>
          <Circle cx={centre} cy={centre} r={radius} stroke={colors.surface.pressed} strokeWidth={STROKE} fill="none" />
          {progress > 0 && (
            <Path
              d={buildDonutArcPath(centre, centre, radius, DONUT_TOP_ANGLE, DONUT_TOP_ANGLE + 2 * Math.PI * progress)}
              stroke={colors.accent.blue}
              strokeWidth={STROKE}
              strokeLinecap="round"
              fill="none"
            />
          )}
        </Donut>
      )}
    </View>
  )
}
