/*
 * Draws the message of an alert from one of three forms: a translated text with tags, a list of
 * paragraphs or a plain string. They are tried in that order, and the first one present returns,
 * so the forms are never mixed. All three share one font and are centred.
 */
import { Text as PlainText, View } from 'react-native'
import { TranslatedRichText, type TextKey, type TranslateOptions } from '@/i18n'
import { MAX_FONT_SIZE_MULTIPLIER, Text } from '../Text'
import { colors } from '../tokens/palette'
import { typographyStyles } from '../tokens/text-styles'

export type AlertBodyProps = {
  /** At most 8 lines are shown. */
  body?: string
  /**
   * Shown without a limit on lines, unlike `body`.
   */
  bodyParagraphs?: readonly string[]
  /** A text with tags; the words between "primary" tags stand out. */
  bodyI18nKey?: TextKey
  bodyI18nValues?: TranslateOptions
}

/**
 * Used as a style on the plain texts and spread as props on the themed ones.
 */
const FONT = typographyStyles.subheadlineRegular

/** The richest form given is the one shown. */
export function AlertBody({ body, bodyParagraphs, bodyI18nKey, bodyI18nValues }: AlertBodyProps) {
  if (bodyI18nKey) {
    return (
      <PlainText maxFontSizeMultiplier={MAX_FONT_SIZE_MULTIPLIER} style={[FONT, { color: colors.text.secondary, textAlign: 'center' }]}>
        <TranslatedRichText
          i18nKey={bodyI18nKey}
          values={bodyI18nValues}
          components={{ primary: <PlainText maxFontSizeMultiplier={MAX_FONT_SIZE_MULTIPLIER} style={[FONT, { color: colors.text.primary }]} /> }}
        />
      </PlainText>
    )
  }
  // An empty list counts as not given and falls through to `body`.
  if (bodyParagraphs?.length) {
    return (
      <View style={{ width: '100%', gap: 12 }}>
        {bodyParagraphs.map((paragraph, position) => (
          // Two paragraphs may read the same.
          <Text key={`${position} ${paragraph}`} {...FONT} color="$textSecondary" textAlign="center">
            {paragraph}
          </Text>
        ))}
      </View>
    )
  }
  // An empty string draws nothing, so no blank line is left in the alert.
  return body ? (
    <Text {...FONT} color="$textSecondary" textAlign="center" numberOfLines={8}>
      {body}
    </Text>
  ) : null
}
