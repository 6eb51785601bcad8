/*
 * Offers one drawer in two builds, chosen by `fitContent`. The tall one is resizable and hands
 * title, pinned row, list and footer to a separate body; the fitting one lays out its own header
 * and lets its children scroll when room is short. Both sit in the same modal, take their maximum
 * height from the same hook and report closing through `onOpenChange(false)`. The tall one also
 * keeps a jump asked for too early until its rows exist.
 */
import { useImperativeHandle, useRef, type ReactNode, type Ref } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { APP_HEADER_CIRCLE_BUTTON_SIZE, AppHeaderCloseButton } from '../header-buttons'
import { BottomModal, type BottomModalProps } from '../sheet/BottomModal'
import { SheetDragHandle } from '../sheet/SheetDragHandle'
import { Text } from '../Text'
import { colors } from '../tokens/palette'
import { typographyStyles } from '../tokens/text-styles'
import { BottomDrawerBody } from './BottomDrawerBody'
import { useBottomDrawerMaxHeight, useIsCramped } from './drawer-height'
import type { BottomDrawerHandle, BottomDrawerList } from './DrawerRows'
import { HeaderText } from './HeaderText'

export type BottomDrawerProps<Item = unknown> = Pick<
  BottomModalProps,
  'open' | 'onOpenChange' | 'name' | 'extendContentBottom' | 'bottomPadding' | 'avoidKeyboard' | 'overlay'
> & {
  title?: string
  subtitle?: string
  /** A plain sheet as high as its content, without pinned row, list and footer. */
  fitContent?: boolean
  /** Of a fitting drawer, in place of the title, with the close button in its corner. The sheet then needs a `name`. */
  hero?: ReactNode
  /**
   * This row, the list, the footer and `ref` have an effect in the tall drawer alone; the fitting
   * one does not read them.
   */
  pinned?: ReactNode
  list?: BottomDrawerList<Item>
  footer?: ReactNode
  ref?: Ref<BottomDrawerHandle>
  /** Ignored when there is a list. */
  children?: ReactNode
}

/**
 * Switching `fitContent` while the drawer is open swaps one component for the other, so the state
 * inside is lost.
 */
export function BottomDrawer<Item>({ fitContent = false, ...props }: BottomDrawerProps<Item>) {
  return fitContent ? <FittingDrawer {...props} /> : <TallDrawer {...props} />
}

function TallDrawer<Item>({ open, onOpenChange, extendContentBottom = false, bottomPadding, avoidKeyboard, overlay, ref, ...body }: BottomDrawerProps<Item>) {
  const insets = useSafeAreaInsets()
  const rows = useRef<BottomDrawerHandle>(null)
  // The arguments of a jump that came before the body was mounted. One is kept, so a later call
  // replaces an earlier one.
  const early = useRef<Parameters<BottomDrawerHandle['scrollToIndex']>>(null)

  // Callers jump right after opening, when the sheet may still wait for its window.
  useImperativeHandle(ref, () => ({
    scrollToIndex(...where) {
      if (rows.current) rows.current.scrollToIndex(...where)
      else early.current = where
    },
  }))

  // Nothing may return before this point, since the JSX below calls a hook for the maximum height.
  return (
    <BottomModal
      resizable
      name={body.title}
      maxHeight={useBottomDrawerMaxHeight()}
      {...{ open, onOpenChange, extendContentBottom, bottomPadding, avoidKeyboard, overlay }}
    >
      <BottomDrawerBody
        {...body}
        ref={(handle) => {
          // This callback is new at each render, so React calls it again each time, with null and
          // then with the handle. Clearing `early` after the jump keeps a later render from
          // scrolling the list back.
          rows.current = handle
          if (handle && early.current) handle.scrollToIndex(...early.current)
          early.current = null
        }}
        bottomInset={extendContentBottom ? insets.bottom : undefined}
        onClose={() => onOpenChange(false)}
      />
    </BottomModal>
  )
}

/**
 * `name` falls back to `title`, which therefore has to stand before it in the pattern.
 * `useIsCramped` comes first in its condition below for a reason too: behind `!hero` or the title
 * it would be a hook that runs only sometimes.
 */
function FittingDrawer<Item>({ open, onOpenChange, bottomPadding, avoidKeyboard, overlay, title, name = title, subtitle, hero, children }: BottomDrawerProps<Item>) {
  const maxHeight = useBottomDrawerMaxHeight()
  // Also sets the space above the content: 8 under a title or subtitle, 16 without either, even if
  // there is a hero.
  const hasTitle = Boolean(title || subtitle)
  // The title moves up beside the button.
  const isLow = useIsCramped() && !hero && Boolean(title)
  // With a hero or in the low layout the close button leaves the flow and lies over the corner;
  // otherwise it has a line of its own above the header text. The low layout shows no subtitle.
  return (
    <BottomModal {...{ name, open, onOpenChange, maxHeight, bottomPadding, avoidKeyboard, overlay }}>
      <View style={[styles.fitting, { gap: hasTitle ? 8 : 16 }]}>
        <SheetDragHandle>
          <View style={[styles.top, isLow && styles.lowTop]}>
            <View style={hero || isLow ? styles.corner : undefined}>
              <AppHeaderCloseButton tone="pressed" tintColor={colors.text.tertiary} onPress={() => onOpenChange(false)} />
            </View>
            {isLow ? (
              <Text {...typographyStyles.headlineRegular} color="$textPrimary" alignSelf="center" numberOfLines={1}>
                {title}
              </Text>
            ) : (
              (hero ?? (hasTitle && <HeaderText title={title} subtitle={subtitle} />))
            )}
          </View>
        </SheetDragHandle>
        <ScrollView style={styles.children} alwaysBounceVertical={false} keyboardShouldPersistTaps="handled" showsVerticalScrollIndicator={false}>
          {children}
        </ScrollView>
      </View>
    </BottomModal>
  )
}

/**
 * `lowTop` pads both sides by the button's size plus 8, so the title stays centred and clears the
 * button. Its minimum height is needed because the button, placed absolutely, adds none.
 */
const styles = StyleSheet.create({
  fitting: { width: '100%', flexShrink: 1, paddingTop: 16, paddingHorizontal: 16 },
  top: { width: '100%', alignItems: 'flex-start', gap: 8 },
  lowTop: { minHeight: APP_HEADER_CIRCLE_BUTTON_SIZE, justifyContent: 'center', paddingHorizontal: APP_HEADER_CIRCLE_BUTTON_SIZE + 8 },
  corner: { position: 'absolute', top: 0, left: 0, zIndex: 1 },
  // Scrolls only where the window is too low for it.
  children: { width: '100%', flexGrow: 0, flexShrink: 1 },
})
