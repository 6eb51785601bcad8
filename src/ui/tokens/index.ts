export { avatarBackgroundFor, avatarInitialsTextStyle } from './avatar'
export { colors, type ColorPalette } from './palette'
export { buttonSizeTokens, inputSizeTokens, spacingTokens, type ButtonSize } from './sizes'
export { typographyStyles, type TypographyStyle, type TypographyStyleName } from './text-styles'
