import type { ReactNode } from 'react'
import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useRefreshBalances } from '@/api'
import { TAB_BAR_HEIGHT } from '@/navigation'
import { ScrollingScreen } from '@/ui/layout'
import { spacingTokens } from '@/ui/tokens'
import { HomeHeaderRow, type HomeHeaderProps } from './header/HomeHeaderRow'

const { sectionGap } = spacingTokens

/** Sections one below the other, under a header that floats. Scrolling and refreshing draw none of them. */
export function HomeFrame({ header, children }: { header?: HomeHeaderProps; children: ReactNode }) {
  const { bottom } = useSafeAreaInsets()
  const { refreshing, onRefresh } = useRefreshBalances()
  return (
    // The tab bar's room stays while another page covers both, or the end of the page would move.
    <ScrollingScreen {...{ refreshing, onRefresh }} endSpace={bottom + TAB_BAR_HEIGHT + 24} header={<>{header && <HomeHeaderRow {...header} />}</>}>
      <View style={{ paddingTop: sectionGap + 16, gap: sectionGap }}>{children}</View>
    </ScrollingScreen>
  )
}
