/*
 * Draws a button and turns taps, keys and screen reader presses into calls of `onPress`. The
 * gesture and the activation handler both end in the same guarded `press`, so a repeat is caught
 * even when it comes by the other way. Variant, size and state decide the look, while a separate
 * flag decides whether presses count.
 */
import type { ReactNode } from 'react'
import { ActivityIndicator, useWindowDimensions, View } from 'react-native'
import { GestureDetector } from 'react-native-gesture-handler'
import { activation } from '@/platform/activation'
import { buttonSizeStyles, getButtonVisualState, type ButtonVariant, type ButtonVisualStateName } from './button-look'
import { useSinglePress } from './single-press'
import { useTap } from './tap'
import { MAX_FONT_SIZE_MULTIPLIER, Text } from './Text'
import type { ButtonSize } from './tokens/sizes'
import { themeColor } from './tokens/theme-keys'

export type ButtonProps = {
  variant?: ButtonVariant
  size?: ButtonSize
  /**
   * A plain string, because it is also the accessible name, which has to stay when the spinner
   * replaces the text.
   */
  children: string
  icon?: ReactNode
  iconAfter?: ReactNode
  disabled?: boolean
  /** Shows a spinner and takes no presses. */
  loading?: boolean
  onPress?: () => void
  fullWidth?: boolean
  pill?: boolean
  /** The look to show, whatever `disabled` and `loading` say. */
  forceState?: ButtonVisualStateName
}

export function Button({
  variant = 'primary',
  size = 'normal',
  children,
  icon,
  iconAfter,
  disabled = false,
  loading = false,
  onPress,
  fullWidth = false,
  pill = false,
  forceState,
}: ButtonProps) {
  // A forced 'disabled' stops presses too, but no forced look brings them back: `disabled` with
  // `forceState` 'default' looks enabled and stays inert.
  const isInactive = disabled || loading || forceState === 'disabled'
  const press = useSinglePress(onPress)
  const { tap, pressed } = useTap(() => press(), !isInactive)

  const look = getButtonVisualState(variant, disabled || loading, forceState)
  // A size may leave out `pl` or `pr`, which then fall back to `px`: with px 16 and pl 12, the
  // left side gets 12 and the right 16.
  const { height, rounded, px, pl = px, pr = px, py, gapWithIcon, typography } = buttonSizeStyles[size]
  // Beside an icon the text must not grow, or the two would no longer sit together in the middle.
  const hasIcon = icon != null || iconAfter != null
  // The line count below has to reckon with enlarged text, up to the cap. At height 56, line
  // height 20 and scale 1.3, 56 / 26 leaves room for 2 lines; one line is kept even where none
  // would fit.
  const textScale = Math.min(useWindowDimensions().fontScale, MAX_FONT_SIZE_MULTIPLIER)

  return (
    <GestureDetector gesture={tap} touchAction="manipulation">
      <View
        {...activation(() => !isInactive && press())}
        role="button"
        aria-label={children}
        aria-disabled={isInactive}
        aria-busy={loading}
        pointerEvents={isInactive ? 'none' : 'auto'}
        style={[
          {
            flexDirection: 'row',
            alignItems: 'center',
            justifyContent: 'center',
            cursor: 'pointer',
            height,
            borderRadius: pill ? height / 2 : rounded,
            // Across its full width the text is centred anyway, and narrow buttons need the room.
            paddingLeft: fullWidth ? Math.min(pl ?? 0, 8) : pl,
            paddingRight: fullWidth ? Math.min(pr ?? 0, 8) : pr,
            paddingVertical: py,
            gap: hasIcon ? gapWithIcon : 0,
            backgroundColor: themeColor(pressed && variant === 'primary' ? '$buttonPrimaryPressedBg' : look.bg),
            opacity: pressed && variant !== 'primary' ? 0.5 : look.opacity,
            borderWidth: look.borderWidth,
            borderColor: themeColor(look.borderColor),
          },
          fullWidth ? { alignSelf: 'stretch', width: '100%' } : { alignSelf: 'flex-start', maxWidth: '100%' },
        ]}
      >
        {loading ? (
          <ActivityIndicator color={themeColor(look.textColor)} />
        ) : (
          <>
            {icon}
            <Text
              {...typography}
              color={look.textColor}
              textAlign="center"
              flexShrink={1}
              flexGrow={fullWidth && !hasIcon ? 1 : 0}
              numberOfLines={Math.max(1, Math.floor(height / (typography.lineHeight * textScale)))}
            >
              {children}
            </Text>
            {iconAfter}
          </>
        )}
      </View>
    </GestureDetector>
  )
}
