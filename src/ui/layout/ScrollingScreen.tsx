import { useRef, useState, type ReactNode } from 'react'
import { View } from 'react-native'
import { useSharedValue } from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { BlurTargetView } from '@/platform/frost'
import { closesKeyboardOnDrag } from '@/platform/keyboard-on-drag'
import { FormScrollView } from '../FormScrollView'
import { spacingTokens } from '../tokens/sizes'
import { AppStickyHeader } from './AppStickyHeader'
import { BlurTargetBackdrop } from './BlurTargetBackdrop'
import { LARGE_TITLE_HEIGHT, LargeTitle } from './LargeTitle'
import { ScreenFooter } from './ScreenFooter'
import { ScreenRefreshControl } from './ScreenRefreshControl'
import { ScrollingGlowBackdrop } from './ScrollingGlowBackdrop'
import { STICKY_HEADER_HEIGHT } from './sticky-header-height'
import { SystemBarBlur } from './SystemBarBlur'
import { useTabBarOffset } from './tab-bar'

type ScrollingScreenProps = {
  title?: string
  onBack?: () => void
  onClose?: () => void
  headerRight?: ReactNode
  footer?: ReactNode
  background: string
  backdrop: 'none' | 'plain' | 'glow'
  onRefresh?: () => void
  refreshing: boolean
  children?: ReactNode
}

/** Content that scrolls under a header, which frosts it. One offset moves frost, title and glow. */
export function ScrollingScreen({
  title,
  onBack,
  onClose,
  headerRight,
  footer,
  background,
  backdrop,
  onRefresh,
  refreshing,
  children,
}: ScrollingScreenProps) {
  const { top, bottom, left, right } = useSafeAreaInsets()
  const tabBarOffset = useTabBarOffset()
  const blurTarget = useRef<View>(null)
  const scrollY = useSharedValue(0)
  const [titleHeight, setTitleHeight] = useState(LARGE_TITLE_HEIGHT)
  const [headerHeight, setHeaderHeight] = useState(top + STICKY_HEADER_HEIGHT)

  return (
    <View style={{ flex: 1, backgroundColor: background, paddingLeft: left, paddingRight: right }}>
      <BlurTargetView ref={blurTarget} style={{ flex: 1, minHeight: 0 }}>
        {backdrop === 'glow' && <ScrollingGlowBackdrop scrollY={scrollY} />}
        {backdrop === 'plain' && <BlurTargetBackdrop />}
        <View style={{ flex: 1, minHeight: 0 }}>
          <FormScrollView
            scrollY={scrollY}
            keyboardShouldPersistTaps="handled"
            {...closesKeyboardOnDrag}
            showsVerticalScrollIndicator={false}
            refreshControl={
              onRefresh && <ScreenRefreshControl refreshing={refreshing} onRefresh={onRefresh} progressViewOffset={headerHeight} />
            }
            contentContainerStyle={{
              flexGrow: 1,
              paddingTop: headerHeight,
              paddingBottom: spacingTokens.sectionGap + (footer ? 0 : bottom + tabBarOffset),
            }}
          >
            {title ? <LargeTitle title={title} onHeightChange={setTitleHeight} /> : null}
            {children}
          </FormScrollView>
        </View>
        {footer ? <ScreenFooter>{footer}</ScreenFooter> : null}
      </BlurTargetView>
      <SystemBarBlur blurTarget={blurTarget} />
      <AppStickyHeader
        scrollY={scrollY}
        title={title}
        config={{ threshold: titleHeight, fadeOffset: 24, translateY: 0 }}
        blurTarget={blurTarget}
        onHeightChange={setHeaderHeight}
        onBack={onBack}
        onClose={onClose}
        headerRight={headerRight}
      />
    </View>
  )
}
