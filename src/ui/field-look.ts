/*
 * Holds the shared look of text fields: the frame with its states, the typed text, the label and
 * the line below. Sizes and text styles come from the tokens, and the box of the input is worked
 * out from them.
 */
import { styled, View } from '@tamagui/core'
import type { TextStyle } from 'react-native'
import { TextField } from '@/platform/TextField'
import { MAX_FONT_SIZE_MULTIPLIER, Text } from './Text'
import { inputSizeTokens } from './tokens/sizes'
import { typographyStyles } from './tokens/text-styles'

export type FieldState = 'default' | 'focus' | 'filled' | 'pressed'

/**
 * The family goes into `fieldInputStyle` and the line height into the box, so neither is part of
 * the typed text's style.
 */
const { fontFamily, lineHeight, ...typedText } = typographyStyles.calloutMedium
const { fontFamily: metaFamily, ...metaText } = typographyStyles.footnoteMedium

/**
 * The room above and below the line. A frame of 56 and a line of 20 would give 18: the box is then
 * 38 high, but its negative margin lets it count as 20 when centred.
 */
const pad = (inputSizeTokens.inputHeight - lineHeight) / 2

/** The line stands in the middle of the frame, while the box below it reaches the frame's edge, where fingers land too. */
export const fieldInputBoxStyle = { height: lineHeight + pad, paddingTop: 0, paddingBottom: pad, marginBottom: -pad } as const

/**
 * The last two settings matter on Android, where they keep the line in the middle.
 */
export const fieldInputStyle: TextStyle = { fontFamily, textAlignVertical: 'center', includeFontPadding: false }

/**
 * For the label and the subtext, whose styles below leave the family out.
 */
export const fieldMetaFontFamily = { fontFamily: metaFamily }

export const FieldFrame = styled(View, {
  name: 'InputField',
  flexDirection: 'row',
  alignItems: 'center',
  width: '100%',
  height: inputSizeTokens.inputHeight,
  borderRadius: '$inputRadius',
  paddingHorizontal: inputSizeTokens.inputPaddingH,
  gap: 12,
  variants: {
    variant: {
      default: {},
      card: { backgroundColor: '$inputCardBg' },
    },
    state: {
      default: { backgroundColor: '$inputBgDefault' },
      focus: { backgroundColor: '$inputBgFocus' },
      filled: { backgroundColor: '$inputBgFilled' },
      pressed: { backgroundColor: '$inputBgPressed', opacity: 0.85 },
    },
  } as const,
  defaultVariants: { variant: 'default', state: 'default' },
})

/** The typed text of every field, without a box of its own. */
export const typedTextStyle = {
  position: 'relative',
  flex: 1,
  minWidth: 0,
  margin: 0,
  padding: 0,
  color: '$inputText',
  ...typedText,
  maxFontSizeMultiplier: MAX_FONT_SIZE_MULTIPLIER,
  // The frame shows the focus, not a browser's ring.
  outlineStyle: 'solid',
  outlineWidth: 0,
} as const

/**
 * Tells Tamagui to treat the component as a text input and to resolve colour tokens in
 * `placeholderTextColor`.
 */
export const asInput = { isInput: true, accept: { placeholderTextColor: 'color' } } as const

/**
 * The box comes after the text style, so that its bottom padding wins over the general `padding:
 * 0`.
 */
export const FieldInput = styled(TextField, { name: 'InputFieldInput', ...typedTextStyle, ...fieldInputBoxStyle }, asInput)

export const FieldLabel = styled(Text, { name: 'InputFieldLabel', color: '$inputLabel', ...metaText })

export const FieldSubtext = styled(Text, { name: 'InputFieldSubtext', color: '$inputSubtext', ...metaText })
