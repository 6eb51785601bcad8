import { useRef, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSharedValue } from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useRefreshBalances } from '@/api'
import { TAB_BAR_HEIGHT } from '@/navigation'
import { BlurTargetView } from '@/platform/frost'
import { FormScrollView } from '@/ui'
import { HeaderBlurBackground, ScrollingGlowBackdrop, STICKY_HEADER_HEIGHT, SystemBarBlur } from '@/ui/layout'
import { ScreenRefreshControl } from '@/ui/layout/ScreenRefreshControl'
import { spacingTokens } from '@/ui/tokens'
import { HomeHeaderRow, type HomeHeaderProps } from './header/HomeHeaderRow'

const { sectionGap } = spacingTokens

/** Sections one below the other, under a header that floats. Scrolling and refreshing draw none of them. */
export function HomeFrame({ header, children }: { header?: HomeHeaderProps; children: ReactNode }) {
  const { top, bottom } = useSafeAreaInsets()
  const { refreshing, onRefresh } = useRefreshBalances()
  const scrollY = useSharedValue(0)
  const blurTarget = useRef<View>(null)
  const headerHeight = top + STICKY_HEADER_HEIGHT
  return (
    <View style={styles.fill}>
      <BlurTargetView ref={blurTarget} style={styles.fill}>
        <ScrollingGlowBackdrop scrollY={scrollY} />
        <FormScrollView
          scrollY={scrollY}
          nestedScrollEnabled
          showsVerticalScrollIndicator={false}
          refreshControl={<ScreenRefreshControl refreshing={refreshing} onRefresh={onRefresh} progressViewOffset={headerHeight} />}
          contentContainerStyle={{
            paddingTop: headerHeight + sectionGap + 16,
            paddingBottom: bottom + TAB_BAR_HEIGHT + 24,
            gap: sectionGap,
          }}
        >
          {children}
        </FormScrollView>
      </BlurTargetView>
      <SystemBarBlur blurTarget={blurTarget} />
      {header && (
        <View pointerEvents="box-none" style={styles.header}>
          <HeaderBlurBackground scrollY={scrollY} blurTarget={blurTarget} />
          <HomeHeaderRow {...header} />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1, minHeight: 0 },
  header: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 10 },
})
