/*
 * Lays out the inside of a bottom drawer: a header row that also drags the sheet, a scrolling area
 * and a footer. The area holds either virtualised rows or free children, and both get the same
 * title block, pinned row and scroll settings. Layout callbacks measure title, pinned row and area
 * into state, while scroll offset and content height live in shared values that drive the
 * cross-fade of the titles and the fade above the footer. On a cramped window the large title and
 * the footer go, and the compact title stays in sight.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { useRef, useState, type ReactNode, type Ref } from 'react'
import { StyleSheet, View, type FlatList, type ScrollView } from 'react-native'
import Animated, { useAnimatedScrollHandler, useAnimatedStyle, useSharedValue } from 'react-native-reanimated'
import { closesKeyboardOnDrag } from '@/platform/keyboard-on-drag'
import { APP_HEADER_CIRCLE_BUTTON_SIZE, AppHeaderBackButton, AppHeaderCloseButton } from '../header-buttons'
import { ToFirstResult } from '../first-result'
import { SheetDragHandle } from '../sheet/SheetDragHandle'
import { Text } from '../Text'
import { colors } from '../tokens/palette'
import { typographyStyles } from '../tokens/text-styles'
import { useCollapsingCompactHeaderStyle, useCollapsingHeroStyle } from './collapsing-header'
import { useIsCramped } from './drawer-height'
import { DrawerRows, type BottomDrawerHandle, type BottomDrawerList, type ScrollingProps } from './DrawerRows'
import { HeaderText } from './HeaderText'

export type BottomDrawerBodyProps<Item = unknown> = {
  /**
   * Shown large in the scrolling area and small in the header row. With a hero only the small one
   * is left.
   */
  title?: string
  /**
   * Has no place in the header row, so it is gone while the window is cramped.
   */
  subtitle?: string
  /** Takes the place of the large title and the subtitle. */
  hero?: ReactNode
  /** Of a body that runs to the bottom edge: what the system takes there. */
  bottomInset?: number
  onClose: () => void
  /** With it a back button stands on the left and the close button on the right. */
  onBack?: () => void
  /**
   * Comes before the close button and the spacer for the right end of the row. Given together with
   * `onBack`, it leaves the drawer without a close button.
   */
  headerRight?: ReactNode
  /** Sticks under the header row while the title scrolls away. */
  pinned?: ReactNode
  /**
   * With it the rows fill the area and `children` are not drawn.
   */
  list?: BottomDrawerList<Item>
  footer?: ReactNode
  /** Only with a list. */
  ref?: Ref<BottomDrawerHandle>
  children?: ReactNode
}

/** Above the footer, which would cut texts in mid-letter. */
const FADE = 32

const BUTTON_LOOK = { tone: 'pressed', tintColor: colors.text.tertiary } as const

export function BottomDrawerBody<Item>({
  title,
  subtitle,
  hero,
  bottomInset,
  onClose,
  onBack,
  headerRight,
  pinned,
  list,
  footer,
  ref,
  children,
}: BottomDrawerBodyProps<Item>) {
  // Keeps the last height after the large title has gone, so the code below reads `titleHeight`
  // instead.
  const [measuredTitle, setMeasuredTitle] = useState(0)
  const [pinnedHeight, setPinnedHeight] = useState(0)
  // State and not a shared value, because the content's minimum height is computed from it while
  // rendering.
  const [areaHeight, setAreaHeight] = useState(0)
  const isCramped = useIsCramped()
  // Written on every scroll event without a render; the animated styles follow it by themselves.
  const scrollY = useSharedValue(0)
  const contentHeight = useSharedValue(0)
  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => {
    scrollY.value = contentOffset.y
  })
  // Only one of the two scrollers is mounted at a time. The other ref is null, hence the optional
  // calls in `toFirstResult`.
  const flatList = useRef<FlatList>(null)
  const scrollView = useRef<ScrollView>(null)
  // While true, it also hides the compact title from screen readers, which could otherwise read
  // the same title twice.
  const hasLargeTitle = !isCramped && Boolean(hero || title || subtitle)
  // A step without a title may follow one that had it.
  const titleHeight = hasLargeTitle ? measuredTitle : 0
  // Both title styles share these numbers, so that one fades in after the other is gone. With a
  // title 100 high, the large one fades out from 0 to 76 and the compact one fades in from 76 to
  // 100.
  const collapsing = { threshold: titleHeight, fadeOffset: 24, translateY: 0 }
  // The pinned row stays where it is, under the finger that has chosen another list; a short one leaves room for that.
  const toFirstResult = () => {
    // Never scrolls further down than now. With a title 100 high, an offset of 640 goes back to
    // 100, where the pinned row just sticks, and an offset of 30 stays 30.
    const offset = Math.min(scrollY.get(), titleHeight)
    flatList.current?.scrollToOffset({ offset, animated: false })
    scrollView.current?.scrollTo({ y: offset, animated: false })
  }
  const heroStyle = useCollapsingHeroStyle(scrollY, collapsing)
  const compactStyle = useCollapsingCompactHeaderStyle(scrollY, collapsing)

  // Full while at least `FADE` of content is hidden below, then thinning out to nothing at the
  // end. Content of 900 in an area of 500 gives 16 / 32 = 0.5 at offset 384, and 0 at offset 400.
  const moreBelowStyle = useAnimatedStyle(() => ({ opacity: Math.min(1, Math.max(0, contentHeight.value - areaHeight - scrollY.value) / FADE) }))

  const closeButton = <AppHeaderCloseButton {...BUTTON_LOOK} onPress={onClose} />
  const largeTitle = hasLargeTitle ? (
    <Animated.View onLayout={({ nativeEvent }) => setMeasuredTitle(nativeEvent.layout.height)} style={[styles.largeTitle, heroStyle]}>
      {hero ?? <HeaderText title={title} subtitle={subtitle} />}
    </Animated.View>
  ) : null
  const pinnedRow = pinned ? (
    <View onLayout={({ nativeEvent }) => setPinnedHeight(nativeEvent.layout.height)} style={styles.pinned}>
      <ToFirstResult value={toFirstResult}>{pinned}</ToFirstResult>
    </View>
  ) : null

  // Goes to either scroller. The sticky index counts the list's header as child 0, so the pinned
  // row is 1 after a title and 0 without one. The scroll view below overrides it with 1, since its
  // title wrapper is there in any case.
  const scrolling: ScrollingProps = {
    onScroll,
    // A shared value again: rows that arrive later change the fade without a render here.
    onContentSizeChange: (_, height) => void (contentHeight.value = height),
    scrollEventThrottle: 16,
    stickyHeaderIndices: pinnedRow ? [largeTitle ? 1 : 0] : undefined,
    keyboardShouldPersistTaps: 'handled',
    ...closesKeyboardOnDrag,
    showsVerticalScrollIndicator: false,
  }
  // Without a footer the content itself keeps clear of the bottom edge: an inset of 34 gives 50.
  // The minimum height lets even a short or empty list scroll by the whole title. An area of 500
  // and a title of 100 make 600, so the offset can reach 100 and the pinned row need not jump when
  // the results shrink.
  const ends = { paddingBottom: footer ? 0 : (bottomInset ?? 0) + 16, minHeight: pinnedRow ? areaHeight + titleHeight : undefined }

  return (
    <View style={styles.body}>
      <SheetDragHandle>
        <View style={styles.header}>
          {onBack ? <AppHeaderBackButton {...BUTTON_LOOK} onPress={onBack} /> : closeButton}
          <Animated.View aria-hidden={hasLargeTitle} style={[styles.compactTitle, !isCramped && compactStyle]}>
            {title ? (
              <Text {...typographyStyles.headlineRegular} color="$textPrimary" textAlign="center" numberOfLines={1}>
                {title}
              </Text>
            ) : null}
          </Animated.View>
          {headerRight ?? (onBack ? closeButton : <View style={styles.spacer} />)}
        </View>
      </SheetDragHandle>
      <View onLayout={({ nativeEvent }) => setAreaHeight(nativeEvent.layout.height)} style={styles.area}>
        {list ? (
          <DrawerRows
            ref={ref}
            list={list}
            title={largeTitle}
            titleHeight={titleHeight}
            pinned={pinnedRow}
            pinnedHeight={pinnedHeight}
            contentStyle={ends}
            scrolling={scrolling}
            flatList={flatList}
          />
        ) : (
          <Animated.ScrollView ref={scrollView as never} {...scrolling} stickyHeaderIndices={pinnedRow ? [1] : undefined} contentContainerStyle={[styles.content, ends]}>
            {/* Stays without a title: a pinned field that changed its place would lose the keyboard. */}
            <View>{largeTitle}</View>
            {pinnedRow}
            <View style={styles.children}>{children}</View>
          </Animated.ScrollView>
        )}
      </View>
      {footer && !isCramped ? (
        <View style={[styles.footer, { paddingBottom: bottomInset === undefined ? 0 : bottomInset + 16 }]}>
          <Animated.View style={[styles.fade, moreBelowStyle]}>
            <LinearGradient colors={[`${colors.surface.secondary}00`, colors.surface.secondary]} style={StyleSheet.absoluteFill} />
          </Animated.View>
          {footer}
        </View>
      ) : null}
    </View>
  )
}

/**
 * The fade hangs on the footer's upper edge with `bottom: '100%'`, over the content, and lets
 * touches through to the rows beneath it. The growing content and children let a short body fill
 * the area.
 */
const styles = StyleSheet.create({
  body: { flex: 1, width: '100%' },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    flexShrink: 0,
    minHeight: APP_HEADER_CIRCLE_BUTTON_SIZE,
    paddingTop: 16,
    paddingHorizontal: 16,
    backgroundColor: colors.surface.secondary,
  },
  compactTitle: { flex: 1 },
  spacer: { width: APP_HEADER_CIRCLE_BUTTON_SIZE },
  area: { flex: 1, minHeight: 0 },
  largeTitle: { paddingHorizontal: 16, paddingVertical: 8 },
  pinned: { padding: 16, backgroundColor: colors.surface.secondary },
  content: { flexGrow: 1 },
  children: { flexGrow: 1, paddingHorizontal: 16 },
  footer: { flexShrink: 0, paddingHorizontal: 16, paddingTop: 16 },
  fade: { position: 'absolute', left: 0, right: 0, bottom: '100%', height: FADE, pointerEvents: 'none' },
})
