/*
 * Maps the palette to the names that the interface uses, as one flat theme. The Tamagui
 * configuration takes this object for styled components, and `themeColor` reads the same object
 * for everything else, so both get the same colour for a name. Several names share one palette
 * entry: `inputBgDefault` and `inputBgFilled` both follow `colors.input.bg`, and changing that
 * entry moves both.
 */
import { colors } from './palette'
import { effectTokens } from './sizes'

/** The names that styled components write with a "$" before them. */
export const appTheme = {
  dark: {
    background: colors.surface.primary,
    color: colors.text.primary,
    overlay: colors.overlay,
    drawerOverlay: colors.drawerOverlay,
    border5: colors.border5,
    border10: colors.border10,
    textPrimary: colors.text.primary,
    textSecondary: colors.text.secondary,
    textTertiary: colors.text.tertiary,
    textMuted: colors.text.muted,
    surfacePrimary: colors.surface.primary,
    surfaceSecondary: colors.surface.secondary,
    surfacePressed: colors.surface.pressed,
    surfaceTransparent: colors.surface.transparent,
    buttonPrimaryBg: colors.button.primaryBg,
    buttonPrimaryText: colors.button.primaryText,
    buttonSecondaryBg: colors.button.secondaryBg,
    buttonSecondaryText: colors.button.secondaryText,
    buttonDisabledBg: colors.button.disabledBg,
    buttonPrimaryPressedBg: colors.button.primaryPressedBg,
    accentGreen: colors.accent.green,
    accentBlue: colors.accent.blue,
    accentPurple: colors.accent.purple,
    accentPink: colors.accent.pink,
    accentOrange: colors.accent.orange,
    accentRed: colors.accent.red,
    accentTransparentRed: colors.accentTransparent.red,
    accentYellow: colors.accent.yellow,
    accentIndigo: colors.accent.indigo,
    accentGrey: colors.accent.grey,
    inputLabel: colors.text.secondary,
    inputPlaceholder: colors.text.tertiary,
    inputText: colors.text.primary,
    inputSubtext: colors.text.tertiary,
    inputBorderDefault: colors.border5,
    inputBorderFocus: colors.border10,
    inputBorderFilled: colors.border10,
    inputBgDefault: colors.input.bg,
    inputBgFocus: colors.input.focusBg,
    inputBgFilled: colors.input.bg,
    inputBgPressed: colors.surface.pressed,
    inputCardBg: colors.surface.secondary,
    inputIcon: colors.text.secondary,
    innerShadow: effectTokens.innerShadow,
  },
} as const

/**
 * Derived from the theme, so a key added or removed there changes what callers may write.
 * `themeColor` cuts off the "$" again: "$accentRed" looks up `accentRed`. The type also admits
 * "$innerShadow", whose value is a shadow and not a colour.
 */
export type ThemeKey = `$${keyof typeof appTheme.dark}`

/** For what the styling kit does not draw. */
export const themeColor = (key: ThemeKey | 'transparent'): string => (key === 'transparent' ? key : appTheme.dark[key.slice(1) as keyof typeof appTheme.dark])
