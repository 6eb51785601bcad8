import type { ReactNode } from 'react'
import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { spacingTokens } from '../tokens/sizes'
import { useKeyboardCoversBottomBar, useTabBarOffset } from './tab-bar'

/** Stands below the content. The screen ends at the keyboard, which then covers the system's bar and the tab bar. */
export function ScreenFooter({ children }: { children: ReactNode }) {
  const { bottom } = useSafeAreaInsets()
  const tabBarOffset = useTabBarOffset()
  const covered = useKeyboardCoversBottomBar() ? 0 : bottom + tabBarOffset
  return <View style={{ paddingHorizontal: spacingTokens.screenPadding, paddingBottom: covered + spacingTokens.footerBottomGap }}>{children}</View>
}
