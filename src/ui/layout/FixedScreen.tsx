/*
 * Stacks a header row, the content and an optional footer in one column. Nothing overlaps, so no
 * height has to be measured: the content takes what the other two leave and may shrink to it.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { APP_HEADER_CIRCLE_BUTTON_SIZE } from '../header-buttons'
import { spacingTokens } from '../tokens/sizes'
import { HeaderLeft, HeaderSpace } from './HeaderLeft'
import { ScreenFooter } from './ScreenFooter'

type FixedScreenProps = {
  onBack?: () => void
  /**
   * Wins over `onBack` when both are given, as HeaderLeft checks it first.
   */
  onClose?: () => void
  headerRight?: ReactNode
  /**
   * Reaches only the button on the left; `headerRight` is drawn as it comes.
   */
  headerBlur: boolean
  footer?: ReactNode
  background: string
  children?: ReactNode
}

/** A header row over content that does not scroll. */
export function FixedScreen({ onBack, onClose, headerRight, headerBlur, footer, background, children }: FixedScreenProps) {
  // The lower inset is left to ScreenFooter. Without a footer the children run to the lower edge
  // and must keep clear of it themselves.
  const { top, left, right } = useSafeAreaInsets()
  return (
    <View style={{ flex: 1, backgroundColor: background, paddingTop: top, paddingLeft: left, paddingRight: right }}>
      <View
        style={{
          flexDirection: 'row',
          alignItems: 'center',
          justifyContent: 'space-between',
          minHeight: APP_HEADER_CIRCLE_BUTTON_SIZE,
          paddingHorizontal: spacingTokens.screenPadding,
          paddingTop: 12,
          paddingBottom: 4,
        }}
      >
        <HeaderLeft onBack={onBack} onClose={onClose} blur={headerBlur} />
        {headerRight ?? <HeaderSpace />}
      </View>
      <View style={{ flex: 1, minHeight: 0 }}>{children}</View>
      {footer ? <ScreenFooter>{footer}</ScreenFooter> : null}
    </View>
  )
}
