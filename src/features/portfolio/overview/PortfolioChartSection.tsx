/*
 * Draws the top of the overview: a ring with the total in its middle, or a globe and two texts for
 * an empty portfolio. The ring measures its own width first, then computes the arcs from data and
 * width. Missing data and a total that is not known yet both lead to a plain ring, so the place is
 * kept until the figures come.
 */
import { useMemo } from 'react'
import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import { GlobeIcon } from '@/icons'
import { Text } from '@/ui'
import { Donut, DonutSegmentPath, PlainRing, ringIn } from '@/ui/donut'
import { useMeasuredWidth } from '@/ui/hooks'
import { colors, typographyStyles } from '@/ui/tokens'
import {
  PORTFOLIO_CHART_HORIZONTAL_INSET,
  PORTFOLIO_CHART_PADDING_BOTTOM,
  PORTFOLIO_CHART_PADDING_TOP,
  PORTFOLIO_EMPTY_PADDING_BOTTOM,
  PORTFOLIO_EMPTY_PADDING_TOP,
} from '../chart-measures'
import { buildPortfolioAssetDonutSegments } from '../donut-segments'
import { PortfolioCenterLabel } from '../PortfolioCenterLabel'
import { isPortfolioEmpty, type PortfolioData } from '../portfolio-repository'
import type { MissingMoney } from '../use-whole-money'

type PortfolioChartProps = { data?: PortfolioData; missing?: MissingMoney }

/** The ring of the four kinds, its place while nobody knows them, or a picture for those who have nothing. */
export function PortfolioChartSection({ data, missing }: PortfolioChartProps) {
  // Absent data is not an empty portfolio and goes on to the ring. No hook is called in this
  // component, so it may return early; the hooks of the ring live in `PortfolioDonutChart`.
  if (data && isPortfolioEmpty(data)) return <PortfolioEmptyChart />
  return (
    <View style={CHART}>
      <PortfolioDonutChart data={data} missing={missing} />
    </View>
  )
}

/**
 * Stands below its use, which works because it is read only when the component renders, after the
 * module has run.
 */
const CHART = {
  paddingHorizontal: PORTFOLIO_CHART_HORIZONTAL_INSET,
  paddingTop: PORTFOLIO_CHART_PADDING_TOP,
  paddingBottom: PORTFOLIO_CHART_PADDING_BOTTOM,
}

function PortfolioDonutChart({ data, missing }: PortfolioChartProps) {
  const { t } = useTranslation()
  const [width, measure] = useMeasuredWidth()
  // Undefined and an empty list differ here: undefined brings the plain ring through `??`, an
  // empty list would draw no arcs at all.
  const segments = useMemo(() => {
    // A null total means that a holding still waits for its value. The shares are null then too,
    // and there is nothing to divide the ring by.
    if (!data || data.total.amount === null) return undefined
    const { center, radius } = ringIn(width)
    return buildPortfolioAssetDonutSegments(data.assets, center, center, radius)
  }, [data, width])
  // Built before the width is known, but shown only inside `Donut`, so never at size 0.
  const label = <PortfolioCenterLabel size={width} total={data?.total} missing={missing} caption={t('portfolio.totalAssets')} captionStyle="subheadlineMedium" />
  // The outer view is there from the first render, as its layout gives the width. `aspectRatio`
  // already reserves the square, so nothing below moves when the ring appears.
  return (
    <View onLayout={measure} style={{ width: '100%', aspectRatio: 1 }}>
      {width > 0 && (
        <Donut size={width} label={label}>
          {segments?.map(({ kind, path, color }) => <DonutSegmentPath key={kind} path={path} color={color} />) ?? <PlainRing size={width} />}
        </Donut>
      )}
    </View>
  )
}

function PortfolioEmptyChart() {
  const { t } = useTranslation()
  return (
    <View style={{ width: '100%', alignItems: 'center', paddingTop: PORTFOLIO_EMPTY_PADDING_TOP, paddingBottom: PORTFOLIO_EMPTY_PADDING_BOTTOM }}>
      <GlobeIcon size={56} color={colors.text.muted} />
      <Text {...typographyStyles.title3Emphasized} color="$textPrimary" textAlign="center" marginTop={16} marginBottom={8} paddingHorizontal={16}>
        {t('portfolio.emptyTitle')}
      </Text>
      <Text {...typographyStyles.subheadlineRegular} color="$textSecondary" textAlign="center" width={280}>
        {t('portfolio.emptySubtitle')}
      </Text>
    </View>
  )
}
