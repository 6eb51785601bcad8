/*
 * Lets the person move between the spending and the income donut, with a pill below that marks the
 * page. Swipes and pill presses both go through the pager; once it settles, the index marks the
 * pill and goes to the parent as a mode. A page with an empty summary shows the empty donut
 * instead.
 */
import { useRef, useState } from 'react'
import { View } from 'react-native'
import { ANALYTICS_DONUT_SIZE } from '@/ui/donut'
import { useLayoutWidth } from '@/ui/layout'
import { PagedCarousel, type PagedCarouselHandle } from '@/ui/PagedCarousel'
import { PaginationPill } from '@/ui/PaginationPill'
import { AnalyticsDonutChart, AnalyticsEmptyDonut } from './AnalyticsDonutChart'
import { ANALYTICS_MODES, isAnalyticsEmpty, type AnalyticsMode, type AnalyticsSummary } from './summary'

type AnalyticsModeCarouselProps = {
  spendingSummary: AnalyticsSummary
  incomeSummary: AnalyticsSummary
  /** Shown first; later the pager alone decides. */
  initialMode?: AnalyticsMode
  /** Called once the pager rests. */
  onModeChange: (mode: AnalyticsMode) => void
}

const BELOW_DONUT = 16
/**
 * The donut and the gap beneath it. The slide's bottom padding uses the same gap, so the donut
 * keeps its full height.
 */
const PAGE_HEIGHT = ANALYTICS_DONUT_SIZE + BELOW_DONUT

export function AnalyticsModeCarousel({ spendingSummary, incomeSummary, initialMode = 'spending', onModeChange }: AnalyticsModeCarouselProps) {
  const { width } = useLayoutWidth()
  // A press on the pill only asks the pager to scroll; the active index changes when the pager
  // settles.
  const pager = useRef<PagedCarouselHandle>(null)
  // Kept in state because the screen passes its current mode as initialMode, which changes after a
  // settled swipe, and the first index must not follow. "income" gives 1, and a mode that is not
  // found gives -1, raised to 0.
  const [firstIndex] = useState(() => Math.max(0, ANALYTICS_MODES.indexOf(initialMode)))
  const [activeIndex, setActiveIndex] = useState(firstIndex)
  const summaries = { spending: spendingSummary, income: incomeSummary }
  // An index beyond the pages is reported as spending.
  const settle = (index: number) => {
    setActiveIndex(index)
    onModeChange(ANALYTICS_MODES[index] ?? 'spending')
  }
  return (
    <View style={{ width: '100%', alignItems: 'center', paddingBottom: 16 }}>
      <View style={{ width, maxWidth: '100%', overflow: 'hidden' }}>
        <PagedCarousel
          ref={pager}
          slides={PAGES}
          width={width}
          height={PAGE_HEIGHT}
          firstIndex={firstIndex}
          duration={280}
          startsAfter={4}
          givesUpAfter={24}
          onSettle={settle}
          renderSlide={({ item: mode }) => (
            <View style={{ width, height: PAGE_HEIGHT, alignItems: 'center', paddingBottom: BELOW_DONUT }}>
              {isAnalyticsEmpty(summaries[mode]) ? <AnalyticsEmptyDonut mode={mode} /> : <AnalyticsDonutChart summary={summaries[mode]} mode={mode} />}
            </View>
          )}
        />
      </View>
      <PaginationPill count={PAGES.length} activeIndex={activeIndex} onIndexPress={(index) => pager.current?.scrollTo(index)} />
    </View>
  )
}

/** One list for all drawings, since the pager compares it. */
const PAGES: AnalyticsMode[] = [...ANALYTICS_MODES]
