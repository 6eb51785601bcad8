import { typographyStyles, type TypographyStyle } from '../tokens/text-styles'

const HERO_STYLES = [typographyStyles.xxxlTitle, typographyStyles.xxlTitleEmphasized, typographyStyles.xlTitleEmphasized]
const SMALLEST_HERO_STYLE = typographyStyles.lTitleEmphasized

const AVAILABLE_WIDTH = 319

function characterEm(character: string): number {
  if (/[0-9]/.test(character)) return 0.63
  if (/[A-Z$€£]/.test(character)) return 0.7
  return /[a-z]/.test(character) ? 0.58 : 0.32
}

const estimateLabelEm = (label: string) => Array.from(label).reduce((width, character) => width + characterEm(character), 0)

/** The largest style in which the amount is sure to fit one line. Estimated, not measured, so that it never changes once it is seen. */
export function resolveAmountHeroTypography(label: string, reservedWidth = 0): TypographyStyle {
  const em = estimateLabelEm(label)
  return HERO_STYLES.find(({ fontSize }) => em * fontSize <= AVAILABLE_WIDTH - reservedWidth) ?? SMALLEST_HERO_STYLE
}
