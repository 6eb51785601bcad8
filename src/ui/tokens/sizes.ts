/*
 * Holds the fixed measures for spacing, inputs and buttons. Button sizes take their text measures
 * from the typography styles, so a change there reaches the buttons too. The input, radius and
 * effect tokens also go into the Tamagui configuration.
 */
import { typographyStyles, type TypographyStyle } from './text-styles'

export const spacingTokens = {
  /** Left and right on every screen. */
  screenPadding: 16,
  sectionGap: 24,
  blockGap: 32,
  itemGap: 12,
  footerBottomGap: 24,
} as const

/**
 * `UlveraTagFieldFrame` takes its 1-wide border off `inputPaddingH`, which leaves the text 16 from
 * the outer edge.
 */
export const inputSizeTokens = {
  inputWidthDefault: 222,
  inputWidthCard: 347,
  inputHeight: 56,
  inputGapLabelOn: 8,
  inputGapLabelOff: 12,
  inputPaddingH: 16,
  inputIconSize: 20,
  inputArrowSize: 20,
} as const

export const inputRadiusTokens = { inputRadius: 20 } as const

export const effectTokens = { innerShadow: 'inset 0px 10px 10px rgba(255, 255, 255, 0.1)' } as const

/**
 * Leaves out the font family and font style. A style without letter spacing yields the key with an
 * undefined value.
 */
const text = ({ fontSize, lineHeight, fontWeight, letterSpacing }: TypographyStyle) => ({ fontSize, lineHeight, fontWeight, letterSpacing })

/**
 * `compact` has separate left and right paddings and no `paddingHorizontal`, so code that takes
 * any size must handle both shapes. Its height is exact: a line of 20 plus 4 above and below makes
 * 28.
 */
export const buttonSizeTokens = {
  normal: { height: 56, radius: 20, paddingHorizontal: 24, paddingVertical: 16, gap: 10, gapWithIcon: 8, ...text(typographyStyles.bodyEmphasized) },
  small: { height: 48, radius: 14, paddingHorizontal: 24, paddingVertical: 16, gap: 10, gapWithIcon: 8, ...text(typographyStyles.subheadlineEmphasized) },
  xs: { height: 40, radius: 14, paddingHorizontal: 16, paddingVertical: 16, gap: 10, gapWithIcon: 8, ...text(typographyStyles.subheadlineEmphasized) },
  compact: {
    height: 28,
    radius: 100,
    paddingLeft: 12,
    paddingRight: 8,
    paddingVertical: 4,
    gap: 4,
    gapWithIcon: 4,
    ...text(typographyStyles.footnoteEmphasized),
  },
}

export type ButtonSize = keyof typeof buttonSizeTokens
