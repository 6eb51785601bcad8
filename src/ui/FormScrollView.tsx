import { useLayoutEffect, useMemo, useRef, type ReactNode, type RefObject } from 'react'
import type { LayoutChangeEvent, ScrollView, ViewStyle } from 'react-native'
import Animated, { useAnimatedScrollHandler, type AnimatedScrollViewProps, type SharedValue } from 'react-native-reanimated'
import { noSideways } from '@/platform/no-sideways'
import { roomWhileTyping } from '@/platform/room-while-typing'
import { FocusedInputRevealProvider } from './focused-input-reveal'
import { useScrollFocusedInputIntoView } from './hooks/scroll-focused-input'

type FormScrollViewProps = Omit<AnimatedScrollViewProps, 'children' | 'onLayout' | 'ref'> & {
  ref?: RefObject<ScrollView | null>
  children?: ReactNode
  onLayout?: (event: LayoutChangeEvent) => void
  /** The scroll offset. An `onScroll` of the caller's own has to write it. */
  scrollY: SharedValue<number>
  /** The height of what floats over the lower end of the form. */
  obscuredBottom?: number
}

/** Browsers let keys scroll what has the focus. A ring around the whole screen would say nothing. */
const withoutRing: ViewStyle = { outlineStyle: 'solid', outlineWidth: 0 }

/** Keeps the focused field in sight, above the keyboard and any floating footer. */
export function FormScrollView({ ref, scrollY, obscuredBottom = 0, onLayout, onScroll, style, contentContainerStyle, children, ...rest }: FormScrollViewProps) {
  const ownRef = useRef<ScrollView>(null)
  const scrollView = ref ?? ownRef
  const reveal = useScrollFocusedInputIntoView(scrollView, scrollY, obscuredBottom)
  const focusedFields = useRef(0)
  const latestReveal = useRef(reveal)
  useLayoutEffect(() => {
    latestReveal.current = reveal
  })

  const forFields = useMemo(
    () => ({
      onInputFocus() {
        focusedFields.current++
        void latestReveal.current()
      },
      onInputBlur() {
        focusedFields.current = Math.max(0, focusedFields.current - 1)
      },
    }),
    [],
  )

  const followScroll = useAnimatedScrollHandler((event) => scrollY.set(event.contentOffset.y))

  // The keyboard comes after the focus, and shrinks the form.
  const onFormLayout = (event: LayoutChangeEvent) => {
    if (focusedFields.current > 0) void reveal()
    onLayout?.(event)
  }

  return (
    <Animated.ScrollView
      ref={scrollView as never}
      scrollEventThrottle={16}
      {...rest}
      style={[withoutRing, roomWhileTyping(obscuredBottom), style]}
      contentContainerStyle={[noSideways, contentContainerStyle]}
      onScroll={onScroll ?? followScroll}
      onLayout={onFormLayout}
    >
      <FocusedInputRevealProvider value={forFields}>{children}</FocusedInputRevealProvider>
    </Animated.ScrollView>
  )
}
