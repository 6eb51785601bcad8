import { useEffect, useMemo } from 'react'
import { View } from 'react-native'
import { Gesture, GestureDetector } from 'react-native-gesture-handler'
import Animated, { useAnimatedProps, useSharedValue, withTiming } from 'react-native-reanimated'
import { Path } from 'react-native-svg'
import { useTranslation } from '@/i18n'
import { ARC_STROKE, Donut, DonutSegmentPath, PlainRing } from '@/ui/donut'
import { useMeasuredWidth } from '@/ui/hooks'
import { colors } from '@/ui/tokens'
import type { PortfolioAssetKind } from '../asset-kinds'
import type { PortfolioDonutSegment } from '../donut-segments'
import { PortfolioCenterLabel } from '../PortfolioCenterLabel'
import type { PortfolioCategory } from '../portfolio-repository'
import type { MissingMoney } from '../use-whole-money'
import { categoryDonutGeometry, hitTestDonutSegment } from './category-donut'
import { CrossFade, PORTFOLIO_CATEGORY_SWITCH_MS } from './CrossFade'

type PortfolioCategoryDonutChartProps = {
  kind: PortfolioAssetKind
  /** Absent while nobody knows them. */
  categories?: readonly PortfolioCategory[]
  missing?: MissingMoney
  onSegmentPress?: (kind: PortfolioAssetKind) => void
}

const TAP_SLOP = 10

/** The ring of all kinds, with one of them in its colour. */
export function PortfolioCategoryDonutChart({ kind, categories, missing, onSegmentPress }: PortfolioCategoryDonutChartProps) {
  const { t } = useTranslation()
  const [width, measure] = useMeasuredWidth()
  const geometry = useMemo(() => (width > 0 && categories ? categoryDonutGeometry(width, categories) : undefined), [width, categories])

  const tap = Gesture.Tap()
    .maxDistance(TAP_SLOP)
    .runOnJS(true)
    .onEnd(({ x, y }, finished) => {
      const meant = finished && geometry ? hitTestDonutSegment(geometry, x, y) : null
      if (meant && meant !== kind) onSegmentPress?.(meant)
    })

  const label = (
    <CrossFade of={kind}>
      {(shown) => (
        <PortfolioCenterLabel
          size={width}
          total={categories?.find((category) => category.kind === shown)?.total}
          // The card's money would stand among the currencies.
          missing={missing === 'card' && shown !== 'fiat' ? undefined : missing}
          caption={t(`portfolio.${shown}`)}
          captionStyle="subheadlineRegular"
        />
      )}
    </CrossFade>
  )
  return (
    <GestureDetector gesture={tap} touchAction="pan-y">
      <View onLayout={measure} style={{ width: '100%', aspectRatio: 1 }}>
        {width > 0 && (
          <Donut size={width} label={label}>
            {geometry?.segments.length ? (
              geometry.segments.map((segment) => <DonutSegment key={segment.kind} segment={segment} active={segment.kind === kind} />)
            ) : (
              <PlainRing size={width} />
            )}
          </Donut>
        )}
      </View>
    </GestureDetector>
  )
}

const AnimatedPath = Animated.createAnimatedComponent(Path)

/** Its colour lies over the neutral one and fades: a browser ignores an animated colour. */
function DonutSegment({ segment: { path, color }, active }: { segment: PortfolioDonutSegment; active: boolean }) {
  const shown = useSharedValue(active ? 1 : 0)
  useEffect(() => {
    shown.value = withTiming(active ? 1 : 0, { duration: PORTFOLIO_CATEGORY_SWITCH_MS })
  }, [active, shown])
  const strength = useAnimatedProps(() => ({ strokeOpacity: shown.value }))
  return (
    <>
      <DonutSegmentPath path={path} color={colors.surface.secondary} />
      <AnimatedPath d={path} stroke={color} {...ARC_STROKE} animatedProps={strength} />
    </>
  )
}
