import { useRef, useState, type ReactNode } from 'react'
import { View, type ScrollView } from 'react-native'
import { useSharedValue, type SharedValue } from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { BlurTargetView } from '@/platform/frost'
import { closesKeyboardOnDrag } from '@/platform/keyboard-on-drag'
import { ToFirstResult } from '../first-result'
import { FormScrollView } from '../FormScrollView'
import { TouchShield } from '../TouchShield'
import { spacingTokens } from '../tokens/sizes'
import { AppStickyHeader } from './AppStickyHeader'
import { BlurTargetBackdrop } from './BlurTargetBackdrop'
import { FADE_HEIGHT, FadingFooter } from './FadingFooter'
import { HeaderBlurBackground } from './HeaderBlurBackground'
import { LARGE_TITLE_HEIGHT, LargeTitle } from './LargeTitle'
import { ScreenFooter } from './ScreenFooter'
import { ScreenList, type ScreenListProps } from './ScreenList'
import { ScreenRefreshControl } from './ScreenRefreshControl'
import { ScrollingGlowBackdrop } from './ScrollingGlowBackdrop'
import { STICKY_HEADER_HEIGHT } from './sticky-header-height'
import { SystemBarBlur } from './SystemBarBlur'
import { useTabBarOffset } from './tab-bar'

type ScrollingScreenProps<Item> = {
  /** The offset, for content that moves with it. */
  scrollY?: SharedValue<number>
  /** Takes the place of the usual header, with the frost behind it. Touches beside its buttons reach the page. */
  header?: ReactNode
  /** Left free at the end of the content, in place of what bars and footer ask for. */
  endSpace?: number
  /** Stays free below the field that has the focus, above the footer and its fade. */
  spaceBelowField?: number
  title?: string
  /** The title stays on one line. */
  titleFits?: boolean
  onBack?: () => void
  onClose?: () => void
  headerRight?: ReactNode
  footer?: ReactNode
  background?: string
  backdrop?: 'none' | 'plain' | 'glow'
  onRefresh?: () => void
  refreshing?: boolean
  list?: ScreenListProps<Item>
  children?: ReactNode
}

/** The lower one ends in the middle of the footer's fade and is still read. More would push a field's name under a low phone's header. */
const TWO_LINES_OF_ERROR = 40

/** Content that scrolls under a header, which frosts it. One offset moves frost, title and glow. */
export function ScrollingScreen<Item>({
  scrollY: givenScrollY,
  header,
  endSpace,
  spaceBelowField = TWO_LINES_OF_ERROR,
  title,
  titleFits,
  onBack,
  onClose,
  headerRight,
  footer,
  background = 'transparent',
  backdrop = 'glow',
  onRefresh,
  refreshing = false,
  list,
  children,
}: ScrollingScreenProps<Item>) {
  const { top, bottom, left, right } = useSafeAreaInsets()
  const tabBarOffset = useTabBarOffset()
  const blurTarget = useRef<View>(null)
  const scrollView = useRef<ScrollView>(null)
  const ownScrollY = useSharedValue(0)
  const scrollY = givenScrollY ?? ownScrollY
  const [titleHeight, setTitleHeight] = useState(LARGE_TITLE_HEIGHT)
  const [headerHeight, setHeaderHeight] = useState(top + STICKY_HEADER_HEIGHT)
  // In a browser a covered page measures 0.
  const measureHeader = (height: number) => void (height > 0 && setHeaderHeight(height))
  const [footerHeight, setFooterHeight] = useState(0)

  const content = (
    <>
      {title ? <LargeTitle title={title} fits={titleFits} onHeightChange={setTitleHeight} /> : null}
      {children}
    </>
  )
  const scrolling = {
    scrollY,
    nestedScrollEnabled: true,
    keyboardShouldPersistTaps: 'handled',
    ...closesKeyboardOnDrag,
    showsVerticalScrollIndicator: false,
    refreshControl: onRefresh && <ScreenRefreshControl refreshing={refreshing} onRefresh={onRefresh} progressViewOffset={headerHeight} />,
    contentContainerStyle: {
      flexGrow: 1,
      paddingTop: headerHeight,
      // A footer that goes leaves its room, or the end of the page would move.
      paddingBottom: endSpace ?? spacingTokens.sectionGap + (footer ? 0 : Math.max(bottom + tabBarOffset, footerHeight)),
    },
  } as const

  return (
    <View style={{ flex: 1, backgroundColor: background, paddingLeft: left, paddingRight: right }}>
      <BlurTargetView ref={blurTarget} style={{ flex: 1, minHeight: 0 }}>
        {backdrop === 'glow' && <ScrollingGlowBackdrop scrollY={scrollY} />}
        {backdrop === 'plain' && <BlurTargetBackdrop />}
        <View style={{ flex: 1, minHeight: 0 }}>
          {list ? (
            <ScreenList {...scrolling} list={list} ListHeaderComponent={content} />
          ) : (
            <FormScrollView {...scrolling} ref={scrollView} obscuredBottom={spaceBelowField + FADE_HEIGHT}>
              {content}
            </FormScrollView>
          )}
        </View>
        <FooterPlace footer={footer} height={footerHeight} onHeightChange={setFooterHeight} />
      </BlurTargetView>
      <SystemBarBlur blurTarget={blurTarget} />
      {header ? (
        <View
          pointerEvents="box-none"
          onLayout={({ nativeEvent }) => measureHeader(nativeEvent.layout.height)}
          style={{ position: 'absolute', top: 0, left: 0, right: 0, zIndex: 10 }}
        >
          <HeaderBlurBackground scrollY={scrollY} blurTarget={blurTarget} />
          <ToFirstResult value={() => scrollView.current?.scrollTo({ y: 0, animated: false })}>{header}</ToFirstResult>
        </View>
      ) : (
        <AppStickyHeader
          scrollY={scrollY}
          title={title}
          config={{ threshold: titleHeight, fadeOffset: 24, translateY: 0 }}
          blurTarget={blurTarget}
          onHeightChange={measureHeader}
          onBack={onBack}
          onClose={onClose}
          headerRight={headerRight}
        />
      )}
    </View>
  )
}

type FooterPlaceProps = { footer: ReactNode; height: number; onHeightChange: (height: number) => void }

/** What appears where a footer was takes no touches for a moment. */
function FooterPlace({ footer, height, onHeightChange }: FooterPlaceProps) {
  if (footer) {
    return (
      <View onLayout={({ nativeEvent }) => nativeEvent.layout.height > 0 && onHeightChange(nativeEvent.layout.height)}>
        <ScreenFooter>
          <FadingFooter>{footer}</FadingFooter>
        </ScreenFooter>
      </View>
    )
  }
  return height > 0 ? (
    <View pointerEvents="box-none" style={{ position: 'absolute', left: 0, right: 0, bottom: 0, height }}>
      <TouchShield since="footer" />
    </View>
  ) : null
}
