/*
 * Renders a translated text in which the words tagged `primary` take the primary text colour.
 */
import { TranslatedRichText, type TextKey } from '@/i18n'
import { Text } from '@/ui'
import { typographyStyles } from '@/ui/tokens'

type RichNoteProps = {
  i18nKey: TextKey
  font?: 'footnoteRegular' | 'footnoteMedium' | 'subheadlineRegular'
  color?: '$textTertiary' | '$textSecondary'
  textAlign?: 'center' | 'left'
  numberOfLines?: number
}

/** A quiet text whose tagged words stand out. */
export function RichNote({ i18nKey, font = 'footnoteRegular', color = '$textTertiary', textAlign = 'center', numberOfLines }: RichNoteProps) {
  // The inner text is given the same font as the outer one, so a tagged word differs in colour
  // alone, whichever font is chosen.
  return (
    <Text {...typographyStyles[font]} {...{ color, textAlign, numberOfLines }}>
      <TranslatedRichText i18nKey={i18nKey} components={{ primary: <Text {...typographyStyles[font]} color="$textPrimary" /> }} />
    </Text>
  )
}
