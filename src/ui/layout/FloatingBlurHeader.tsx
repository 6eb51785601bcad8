/*
 * Lays its children over the top of a scrolling page, with frost behind them that follows
 * `scrollY`. The header either grows with its children or keeps a given `height`, and reports what
 * was measured.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'
import type { SharedValue } from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import type { BlurTarget } from '@/platform/frost'
import { floating } from './floating'
import { HeaderBlurBackground } from './HeaderBlurBackground'

type FloatingBlurHeaderProps = {
  /**
   * Must be the offset of the page beneath, or the frost would not match what has scrolled under
   * it.
   */
  scrollY: SharedValue<number>
  children?: ReactNode
  blurTarget: BlurTarget
  /** The whole height; the upper inset is then the caller's matter. */
  height?: number
  onHeightChange?: (height: number) => void
}

export function FloatingBlurHeader({ scrollY, children, blurTarget, height, onHeightChange }: FloatingBlurHeaderProps) {
  // Used only without a `height`: an inset of 47 then gives a padding of 59. A `height` of 0 still
  // counts as given.
  const { top } = useSafeAreaInsets()
  return (
    <View
      onLayout={({ nativeEvent }) => onHeightChange?.(nativeEvent.layout.height)}
      style={[floating, { top: 0 }, height === undefined ? { paddingTop: top + 12 } : { height }]}
    >
      <HeaderBlurBackground scrollY={scrollY} blurTarget={blurTarget} />
      {children}
    </View>
  )
}
