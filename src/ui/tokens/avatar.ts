import { colors } from './palette'
import { typographyStyles, type TypographyStyle } from './text-styles'

const backgrounds = Object.values(colors.accent)

/** The same initials have the same colour on every device: 32-bit FNV-1a over the text's code units. */
export function avatarBackgroundFor(seed: string): string {
  let hash = 2166136261
  for (let at = 0; at < seed.length; at++) hash = Math.imul(hash ^ seed.charCodeAt(at), 16777619)
  return backgrounds[(hash >>> 0) % backgrounds.length]!
}

/** Takes the side length of the avatar. */
export function avatarInitialsTextStyle(size: number): TypographyStyle {
  if (size >= 72) return { ...typographyStyles.title3Emphasized, fontSize: 24, lineHeight: 30 }
  if (size >= 56) return typographyStyles.title3Emphasized
  if (size >= 40) return typographyStyles.subheadlineEmphasized
  return typographyStyles.caption1Emphasized
}
