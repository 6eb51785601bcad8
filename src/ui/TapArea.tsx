/*
 * Turns whatever it wraps into a button that answers a tap, an optional long press and the presses
 * that `activation` passes on. Taps and activations both end in `press`, so the rule on repeated
 * presses covers both routes. `useTap` also reports `pressed`, which is what changes the look. A
 * hold shares that state with the tap through `release`.
 */
import type { ReactNode } from 'react'
import { View, type StyleProp, type ViewStyle } from 'react-native'
import { Gesture, GestureDetector } from 'react-native-gesture-handler'
import { activation } from '@/platform/activation'
import { chosen } from '@/platform/chosen'
import { ignoreNextClick } from '@/platform/next-click'
import { useSinglePress } from './single-press'
import { TAP_SLOP, useTap } from './tap'
import { colors } from './tokens/palette'

export type TapAreaProps = {
  children?: ReactNode
  onPress?: () => void
  onLongPress?: () => void
  disabled?: boolean
  /** Every tap counts, however soon after the last one. */
  allowRepeatPress?: boolean
  accessibilityLabel?: string
  /** Of one choice among several. */
  'aria-selected'?: boolean
  feedback?: 'fade' | 'fill'
  pressedOpacity?: number
  style?: StyleProp<ViewStyle>
}

/** At rest too, for the ring that a browser draws around what has the focus. */
const FILL_SHAPE = { borderRadius: 20 }

export function TapArea({
  children,
  onPress,
  onLongPress,
  disabled = false,
  allowRepeatPress = false,
  accessibilityLabel,
  'aria-selected': selected,
  feedback = 'fade',
  pressedOpacity = 0.5,
  style,
}: TapAreaProps) {
  // Called on every render, even when repeats are allowed, because a hook may not be called
  // conditionally.
  const pressOnce = useSinglePress(onPress)
  const press = () => (allowRepeatPress ? onPress?.() : pressOnce())
  const { tap, pressed, release } = useTap(press, !disabled && onPress !== undefined)
  // The callbacks call ordinary functions, so they run on the JS thread. Finalizing follows a
  // failed or cancelled hold as well as a finished one, so the pressed look does not hang on.
  const hold = Gesture.LongPress()
    .enabled(!disabled)
    .maxDistance(TAP_SLOP)
    .runOnJS(true)
    .onStart(() => {
      // In a browser, lifting the finger after a hold may still send a click, which would count as
      // a press on top of the long press.
      ignoreNextClick()
      onLongPress?.()
    })
    .onFinalize(release)

  const pressedStyle = feedback === 'fill' ? { ...FILL_SHAPE, backgroundColor: colors.surface.transparent } : { opacity: pressedOpacity }

  return (
    <GestureDetector gesture={onLongPress ? Gesture.Exclusive(hold, tap) : tap} touchAction="manipulation">
      <View
        {...activation(() => !disabled && press())}
        role="button"
        aria-label={accessibilityLabel}
        aria-disabled={disabled}
        {...chosen(selected)}
        style={[{ cursor: 'pointer' }, feedback === 'fill' && FILL_SHAPE, style, pressed && onPress !== undefined && pressedStyle]}
      >
        {children}
      </View>
    </GestureDetector>
  )
}
