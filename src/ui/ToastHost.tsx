/*
 * Draws the store's current toast in whichever window is on top. Every host reads the same store
 * and decides for itself whether it is its turn; the others draw nothing. The toast then passes to
 * a layer that keeps it clear of the insets and the keyboard, and from there to the pill that
 * shows it. That layer is mounted only while there is a toast, so its keyboard and inset hooks do
 * not run in idle hosts.
 */
import { BlurView } from 'expo-blur'
import { useEffect, useId, useState } from 'react'
import { StyleSheet } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { CheckIcon } from '@/icons'
import { useSpokenChange } from '@/platform/spoken-change'
import { Disc } from './Disc'
import { useKeyboardHeight, useKeyboardTop } from './hooks/keyboard'
import { Overlay } from './Overlay'
import { Text } from './Text'
import { addModalHost, useToastStore, type ShownToast } from './toast-store'
import { colors } from './tokens/palette'
import { typographyStyles } from './tokens/text-styles'

/**
 * Added to the inset or to the covered height, so the pill never touches the edge it hangs from.
 */
const EDGE_GAP = 12

/** The root layout mounts one, and each sheet one more inside its own window. Only the uppermost draws, or a toast would be spoken twice. */
export function ToastHost({ inModal = false }: { inModal?: boolean }) {
  const id = useId()
  // What `addModalHost` returns serves as the effect's cleanup, which runs when the sheet's host
  // unmounts.
  useEffect(() => (inModal ? addModalHost(id) : undefined), [inModal, id])
  // With no sheet open, `at(-1)` is undefined, which is just what the root host compares with, so
  // the root draws. With sheets "a" and "b" the last is "b": only that host gets the toast, and
  // the root gets null.
  const toast = useToastStore(({ current, modalHosts }) => (modalHosts.at(-1) === (inModal ? id : undefined) ? current : null))
  // Hooks must run on every render, so a host without a toast passes an empty text instead of
  // skipping the call.
  useSpokenChange(toast?.message ?? '')
  return toast && <PlacedToast toast={toast} />
}

function PlacedToast({ toast }: { toast: ShownToast }) {
  const insets = useSafeAreaInsets()
  const keyboardHeight = useKeyboardHeight()
  const keyboardTop = useKeyboardTop()
  // Some windows end at the keyboard and some lie under it, so what it covers is measured.
  const [bottomEdge, setBottomEdge] = useState(0)
  // With the keyboard's top at 500, a layer that ends at 800 is covered by 300, while one that
  // ends at 500 is covered by 0. The floor of 0 also serves before the first layout, when
  // `bottomEdge` is still 0.
  const covered = keyboardHeight > 0 ? Math.max(0, bottomEdge - keyboardTop) : insets.bottom

  return (
    <Overlay
      role="alert"
      onLayout={({ nativeEvent: { layout } }) => setBottomEdge(layout.y + layout.height)}
      style={[styles.layer, toast.placement === 'bottom' ? { justifyContent: 'flex-end', paddingBottom: covered + EDGE_GAP } : { paddingTop: insets.top + EDGE_GAP }]}
    >
      <Pill toast={toast} />
    </Overlay>
  )
}

/**
 * An error has a red ground and no disc, so an `icon` given with it is ignored.
 */
function Pill({ toast: { message, tone, icon } }: { toast: ShownToast }) {
  const isError = tone === 'error'
  return (
    <BlurView tint="systemUltraThinMaterialDark" intensity={16} style={[styles.pill, isError && styles.errorPill]}>
      <Overlay style={{ backgroundColor: isError ? colors.accent.red : 'rgba(255, 255, 255, 0.15)' }} />
      {!isError && (
        <Disc size={32} color={colors.surface.transparent}>
          {icon ?? <CheckIcon size={16} color={colors.text.primary} />}
        </Disc>
      )}
      <Text {...typographyStyles.subheadlineMedium} color="$textPrimary" textAlign="center" flexShrink={1}>
        {message}
      </Text>
    </BlurView>
  )
}

const styles = StyleSheet.create({
  layer: { paddingHorizontal: 16, alignItems: 'center', zIndex: 1000 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 48,
    maxWidth: '100%',
    // Two lines fit into the least height, above the title of the page.
    paddingVertical: 4,
    paddingLeft: 8,
    paddingRight: 24,
    borderRadius: 999,
    overflow: 'hidden',
  },
  errorPill: { paddingLeft: 24 },
})
