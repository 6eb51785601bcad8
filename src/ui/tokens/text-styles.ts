/*
 * Defines the app's text styles as plain objects. Each entry passes through `style`, which looks
 * up the font family for its weight when the module loads; italic entries are then copied with a
 * font style added. The objects are shared: button sizes read from them and
 * `avatarInitialsTextStyle` returns some of them as they are, so they must not be changed in
 * place.
 */
import { fontFamilyForWeight, type FontWeight } from './font-faces'

/**
 * `fontFamily` and `fontWeight` belong together. Where faces are loaded at run time the family
 * already names the weight, so replacing only the weight in a copy leaves the old face.
 */
export type TypographyStyle = {
  fontFamily: string
  fontSize: number
  lineHeight: number
  fontWeight: FontWeight
  fontStyle?: 'italic'
  letterSpacing?: number
}

/**
 * Without letter spacing the key is left out altogether, not set to undefined, so spreading such a
 * style over another keeps the other's spacing. `style(28, 34, '700')` has four keys, and its
 * family is "InterBold" with runtime fonts or "Inter" without.
 */
const style = (fontSize: number, lineHeight: number, fontWeight: FontWeight, letterSpacing?: number): TypographyStyle => ({
  fontFamily: fontFamilyForWeight(fontWeight),
  fontSize,
  lineHeight,
  fontWeight,
  ...(letterSpacing !== undefined && { letterSpacing }),
})

/**
 * Works on a copy and keeps the family of the upright style; only `fontStyle` tells the two apart.
 */
const italic = (upright: TypographyStyle): TypographyStyle => ({ ...upright, fontStyle: 'italic' })

/** Drawn by hand, not computed from a scale: size, line height, weight, letter spacing. */
export const typographyStyles = {
  xxxlTitle: style(64, 77, '700', -1),
  xxlTitleEmphasized: style(48, 58, '700', -0.7),
  xlTitleEmphasized: style(40, 48, '700', -0.7),
  lTitleRegular: style(32, 38, '400', -0.7),
  lTitleEmphasized: style(32, 38, '700', -0.7),
  title1Regular: style(28, 34, '400'),
  title1SemiBold: style(28, 34, '600'),
  title1Emphasized: style(28, 34, '700'),
  title2Regular: style(22, 26, '400', -0.2),
  title2Emphasized: style(22, 26, '700', -0.2),
  title2SemiBold: style(22, 26, '600', -0.2),
  title3Regular: style(20, 24, '400', -0.4),
  title3Emphasized: style(20, 24, '600', -0.4),
  headlineRegular: style(17, 26, '600', -0.4),
  headlineItalic: italic(style(17, 26, '600', -0.4)),
  bodyRegular: style(17, 26, '400', -0.2),
  bodyEmphasized: style(17, 26, '600', -0.2),
  bodyMedium: style(17, 26, '500', -0.2),
  bodyItalic: italic(style(17, 26, '400', -0.2)),
  bodyEmphasizedItalic: italic(style(17, 26, '600', -0.2)),
  calloutRegular: style(16, 24, '400', -0.2),
  calloutMedium: style(16, 24, '500', -0.2),
  calloutEmphasized: style(16, 24, '600', -0.2),
  calloutItalic: italic(style(16, 24, '400', -0.2)),
  calloutEmphasizedItalic: italic(style(16, 21, '600', -0.2)),
  subheadlineRegular: style(15, 22, '400'),
  subheadlineMedium: style(15, 22, '500'),
  subheadlineEmphasized: style(15, 22, '600'),
  subheadlineItalic: italic(style(15, 22, '400')),
  subheadlineEmphasizedItalic: italic(style(15, 22, '600', -0.1)),
  footnoteRegular: style(13, 20, '400'),
  footnoteMedium: style(13, 20, '500'),
  footnoteEmphasized: style(13, 20, '600'),
  footnoteItalic: italic(style(13, 20, '400')),
  footnoteEmphasizedItalic: italic(style(13, 20, '600')),
  caption1Regular: style(12, 18, '400'),
  caption1Emphasized: style(12, 18, '500'),
  caption1Italic: italic(style(12, 18, '400')),
  caption1EmphasizedItalic: italic(style(12, 18, '500')),
  caption2Regular: style(11, 16, '400'),
  caption2Emphasized: style(11, 16, '600'),
  caption2Italic: italic(style(11, 16, '400')),
  caption2EmphasizedItalic: italic(style(11, 16, '600')),
} satisfies Record<string, TypographyStyle>

/**
 * The names stay exact because the table is checked with `satisfies`. A type annotation of
 * `Record<string, TypographyStyle>` would turn this into plain `string`.
 */
export type TypographyStyleName = keyof typeof typographyStyles
