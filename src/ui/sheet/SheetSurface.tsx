import { createContext, useId, useState, type ReactNode } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import Animated from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useTranslation } from '@/i18n'
import { useWindowSize } from '@/platform/window-size'
import { FailureBoundary } from '../failure/FailureBoundary'
import { SheetFailure } from '../failure/SheetFailure'
import { FocusedInputRevealProvider } from '../focused-input-reveal'
import { useKeyboardVisible } from '../hooks/keyboard'
import { KeyboardAvoidingView } from '../KeyboardAvoidingView'
import { useKeyboardCoversBottomBar } from '../layout/tab-bar'
import { ToastHost } from '../ToastHost'
import { colors } from '../tokens/palette'
import { SheetDragContext } from './SheetDragHandle'
import { SurfaceShield } from './SurfaceShield'
import { useSheetMotion } from './use-sheet-motion'

/** The sheet in whose content one stands; sheets of one parent take turns. */
export const SheetPresenterContext = createContext('root')

export type SheetSurfaceProps = {
  children?: ReactNode
  /** Drawn in the window above the panel, such as a toast. */
  overlay?: ReactNode
  /** The content runs to the bottom edge and pads itself. */
  extendContentBottom?: boolean
  maxHeight?: number
  /** The sheet can rest at full and at half height. */
  resizable?: boolean
  bottomPadding?: number
  /** Above 0 the panel floats, this far from both sides. */
  horizontalInset?: number
  bottomInset?: number
  /** Of a floating panel. */
  borderBottomRadius?: number
  animationType?: 'slide' | 'fade' | 'none'
  overlayColor?: string
  /** The page's keyboard stays, and the sheet is lifted above it. */
  avoidKeyboard?: boolean
}

/** Whether the keyboard is still the one that was up when the window came. Any later one belongs to a field of the sheet. */
function usePagesKeyboard(): boolean {
  const isShown = useKeyboardVisible()
  const [wasThere, setWasThere] = useState(isShown)
  if (wasThere && !isShown) setWasThere(false)
  return wasThere && isShown
}

/** What stands in a sheet's window. It lives as long as the window, so every window begins at full height, out of sight. */
export function SheetSurface({
  shown,
  onAskToClose,
  onDragAway,
  children,
  overlay,
  extendContentBottom = false,
  maxHeight,
  resizable = false,
  bottomPadding,
  horizontalInset = 0,
  bottomInset = 0,
  borderBottomRadius = 0,
  animationType = 'slide',
  overlayColor = colors.drawerOverlay,
  avoidKeyboard = false,
}: SheetSurfaceProps & { shown: boolean; onAskToClose: () => void; onDragAway: () => void }) {
  const { t } = useTranslation()
  const id = useId()
  const insets = useSafeAreaInsets()
  const windowHeight = useWindowSize().height
  const fullHeight = maxHeight ?? windowHeight
  const { pan, backdropStyle, panelStyle, onPanelLayout } = useSheetMotion({
    shown,
    fullHeight,
    windowHeight,
    resizable,
    fades: animationType === 'fade',
    onDragAway,
  })
  const floats = horizontalInset > 0
  const isPagesKeyboard = usePagesKeyboard()
  const makesWay = avoidKeyboard || !isPagesKeyboard
  const systemBar = useKeyboardCoversBottomBar() && makesWay ? 0 : insets.bottom

  return (
    <GestureHandlerRootView style={styles.fill}>
      <SheetPresenterContext value={id}>
        <KeyboardAvoidingView enabled={makesWay} style={[styles.column, { paddingTop: Math.max(0, windowHeight - fullHeight) }]}>
          <Animated.View style={[StyleSheet.absoluteFill, { backgroundColor: overlayColor }, backdropStyle]}>
            <Pressable role="button" aria-label={t('kycGate.close')} onPress={onAskToClose} style={styles.backdrop} />
          </Animated.View>
          <Animated.View onLayout={onPanelLayout} style={[styles.holder, panelStyle]}>
            {resizable && <View style={[styles.skirt, { height: windowHeight }]} />}
            <View
              style={[
                styles.panel,
                {
                  maxHeight,
                  paddingBottom: bottomPadding ?? (extendContentBottom ? 0 : systemBar + 16),
                  marginBottom: bottomInset + (floats ? insets.bottom : 0),
                },
                floats && { marginHorizontal: horizontalInset, borderBottomLeftRadius: borderBottomRadius, borderBottomRightRadius: borderBottomRadius },
                resizable && styles.fill,
              ]}
            >
              <FocusedInputRevealProvider value={null}>
                <SheetDragContext value={pan}>
                  <FailureBoundary place="sheet" otherwise={(drawAgain) => <SheetFailure drawAgain={drawAgain} onClose={onDragAway} />}>
                    {children}
                  </FailureBoundary>
                </SheetDragContext>
              </FocusedInputRevealProvider>
            </View>
          </Animated.View>
          {overlay}
          <ToastHost inModal />
          {/* Nobody means to tap what comes or goes under the finger: the page behind a new sheet, or the row above the chosen one. */}
          <SurfaceShield since={shown ? 'coming' : 'going'} />
        </KeyboardAvoidingView>
      </SheetPresenterContext>
    </GestureHandlerRootView>
  )
}

const SHEET_TOP_RADIUS = 32

const styles = StyleSheet.create({
  fill: { flex: 1 },
  // It takes the focus of a new window, where a ring around the whole screen would say nothing.
  backdrop: { flex: 1, outlineStyle: 'solid', outlineWidth: 0 },
  column: { flex: 1, justifyContent: 'flex-end' },
  // A panel never grows out of its window, not even above a keyboard.
  holder: { flexShrink: 1 },
  panel: {
    flexShrink: 1,
    overflow: 'hidden',
    backgroundColor: colors.surface.secondary,
    borderTopLeftRadius: SHEET_TOP_RADIUS,
    borderTopRightRadius: SHEET_TOP_RADIUS,
  },
  // Covers the gap that would show below a panel while it settles from full to half height.
  skirt: { position: 'absolute', top: '100%', marginTop: -1, left: 0, right: 0, backgroundColor: colors.surface.secondary },
})
