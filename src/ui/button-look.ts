/*
 * Turns a button's variant, state and size into plain style values, with colours as theme keys.
 * Colours and opacity come from a function, because they depend on the state; measures come from a
 * fixed table keyed by size. The two share nothing, so a variant can be combined with any size.
 */
import { typographyStyles, type TypographyStyle } from './tokens/text-styles'
import { buttonSizeTokens, type ButtonSize } from './tokens/sizes'
import type { ThemeKey } from './tokens/theme-keys'

export type ButtonVariant = 'primary' | 'secondary' | 'tertiary' | 'destructive'
export type ButtonVisualStateName = 'default' | 'disabled'

export type ButtonVisualState = {
  bg: ThemeKey | 'transparent'
  opacity: number
  textColor: ThemeKey
  borderWidth: number
  borderColor: ThemeKey | 'transparent'
}

/** `forceState` wins over `disabled`. */
export function getButtonVisualState(variant: ButtonVariant, disabled: boolean, forceState?: ButtonVisualStateName): ButtonVisualState {
  // With `disabled` true and `forceState` 'default' the button looks enabled, at opacity 1. This
  // settles the look alone, not whether it can be pressed.
  const isDefault = (forceState ?? (disabled ? 'disabled' : 'default')) === 'default'
  const opacity = isDefault ? 1 : 0.5
  switch (variant) {
    // Stays opaque when disabled and changes its background instead; the other variants keep their
    // colours and fade to 0.5.
    case 'primary':
      return {
        bg: isDefault ? '$buttonPrimaryBg' : '$buttonDisabledBg',
        opacity: 1,
        textColor: '$buttonPrimaryText',
        borderWidth: 0,
        borderColor: 'transparent',
      }
    case 'destructive':
      return { bg: '$accentTransparentRed', opacity, textColor: '$accentRed', borderWidth: 0, borderColor: 'transparent' }
    case 'tertiary':
      return { bg: 'transparent', opacity, textColor: '$buttonSecondaryText', borderWidth: 1, borderColor: '$border5' }
    // Secondary lands here. Its border colour draws nothing while the width is 0.
    default:
      return { bg: '$buttonSecondaryBg', opacity, textColor: '$buttonSecondaryText', borderWidth: 0, borderColor: '$border5' }
  }
}

/**
 * Horizontal padding comes either as `px` or as the pair `pl` and `pr`, so a reader of this style
 * has to pass on all of them.
 */
type ButtonSizeStyle = {
  height: number
  rounded: number
  px?: number
  pl?: number
  pr?: number
  py?: number
  gap: number
  gapWithIcon: number
  typography: TypographyStyle
}

const { normal, small, xs, compact } = buttonSizeTokens

/**
 * For sizes with equal padding left and right. They set no `py`, so the height alone decides how
 * tall they are.
 */
const fixedHeight = (size: typeof normal | typeof small | typeof xs, typography: TypographyStyle): ButtonSizeStyle => ({
  height: size.height,
  rounded: size.radius,
  px: size.paddingHorizontal,
  gap: size.gap,
  gapWithIcon: size.gapWithIcon,
  typography,
})

export const buttonSizeStyles: Record<ButtonSize, ButtonSizeStyle> = {
  normal: fixedHeight(normal, typographyStyles.bodyEmphasized),
  small: fixedHeight(small, typographyStyles.subheadlineEmphasized),
  xs: fixedHeight(xs, typographyStyles.subheadlineEmphasized),
  compact: {
    height: compact.height,
    rounded: compact.radius,
    pl: compact.paddingLeft,
    pr: compact.paddingRight,
    py: compact.paddingVertical,
    gap: compact.gap,
    gapWithIcon: compact.gapWithIcon,
    typography: typographyStyles.footnoteEmphasized,
  },
}
