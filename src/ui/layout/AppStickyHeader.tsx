/*
 * Draws a header that floats over scrolling content, with frost behind it and a small title
 * between its two ends. One `scrollY` drives both the frost and the title's style. The measured
 * height goes back to the caller, which needs it to start its content below the header, as
 * ScrollingScreen does with its top padding.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'
import Animated, { type SharedValue } from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import type { BlurTarget } from '@/platform/frost'
import { useCollapsingCompactHeaderStyle, type CollapsingHeaderConfig } from '../drawer/collapsing-header'
import { APP_HEADER_CIRCLE_BUTTON_SIZE } from '../header-buttons'
import { Text } from '../Text'
import { spacingTokens } from '../tokens/sizes'
import { typographyStyles } from '../tokens/text-styles'
import { floating } from './floating'
import { HeaderBlurBackground } from './HeaderBlurBackground'
import { HeaderLeft, HeaderSpace } from './HeaderLeft'

type AppStickyHeaderProps = {
  scrollY: SharedValue<number>
  title?: string
  /**
   * ScrollingScreen gives the large title's measured height as the threshold, so a title of two
   * lines moves it.
   */
  config: CollapsingHeaderConfig
  blurTarget: BlurTarget
  /**
   * Measured on the outer view, so the upper inset and the paddings are included.
   */
  onHeightChange?: (height: number) => void
  onBack?: () => void
  onClose?: () => void
  /**
   * Null or undefined leaves a HeaderSpace, which keeps the title in the middle.
   */
  headerRight?: ReactNode
}

export function AppStickyHeader({ scrollY, title, config, blurTarget, onHeightChange, onBack, onClose, headerRight }: AppStickyHeaderProps) {
  const { top } = useSafeAreaInsets()
  // Called even without a title, since hooks must run in the same order on every render.
  const compactTitle = useCollapsingCompactHeaderStyle(scrollY, config)
  return (
    <View
      onLayout={({ nativeEvent }) => onHeightChange?.(nativeEvent.layout.height)}
      style={[floating, { top: 0, paddingTop: top + 12, paddingHorizontal: spacingTokens.screenPadding, paddingBottom: 4 }]}
    >
      <HeaderBlurBackground scrollY={scrollY} blurTarget={blurTarget} />
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: APP_HEADER_CIRCLE_BUTTON_SIZE }}>
        <HeaderLeft onBack={onBack} onClose={onClose} />
        {title ? (
          <Animated.View aria-hidden style={[{ flex: 1 }, compactTitle]}>
            <Text {...typographyStyles.headlineRegular} color="$textPrimary" textAlign="center">
              {title}
            </Text>
          </Animated.View>
        ) : (
          <View style={{ flex: 1 }} />
        )}
        {headerRight ?? <HeaderSpace />}
      </View>
    </View>
  )
}
