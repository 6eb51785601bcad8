/*
 * Shows an amount as text and takes the typing through a field stretched over it. Both layers get
 * the same `value` and `figure` and align to the right, so that the cursor keeps to the digits
 * people see. The value belongs to the caller: what is typed goes out through `onChangeText` and
 * shows in the text once it comes back as `value`.
 */
import type { ComponentProps, Ref } from 'react'
import { StyleSheet, View, type ColorValue, type TextInputProps, type ViewStyle } from 'react-native'
import { asShrunkBelow } from '@/platform/fitting-text'
import { TextField } from '@/platform/TextField'
import { MAX_FONT_SIZE_MULTIPLIER, Text } from './Text'
import type { TypographyStyle } from './tokens/text-styles'

/**
 * What is picked from the field's props is passed on to the field, which is also what screen
 * readers meet, as the visible text is hidden from them.
 */
type TypedAmountProps = Pick<TextInputProps, 'onChangeText' | 'maxLength' | 'autoFocus' | 'onFocus' | 'onBlur' | 'aria-label'> & {
  ref?: Ref<TextField>
  value: string
  placeholder?: string
  figure: TypographyStyle
  color: ComponentProps<typeof Text>['color']
  cursorColor: ColorValue
  style?: ViewStyle
}

/** A figure that is typed, and shrinks to its line. A text field cannot shrink, so it lies unseen above a text that can. */
export const TypedAmount = ({ ref, value, placeholder = '0', figure, color, cursorColor, style, ...typing }: TypedAmountProps) => (
  <View style={style}>
    <Text {...figure} color={color} textAlign="right" numberOfLines={1} adjustsFontSizeToFit minimumFontScale={0.5} aria-hidden>
      {value || placeholder}
    </Text>
    <TextField
      {...typing}
      ref={ref}
      value={value}
      keyboardType="decimal-pad"
      maxFontSizeMultiplier={MAX_FONT_SIZE_MULTIPLIER}
      cursorColor={cursorColor}
      selectionColor={cursorColor}
      style={[styles.typed, figure]}
    />
  </View>
)

/**
 * Padding, margin and font padding are taken away because they would shift the field's text, and
 * the cursor with it, against the text below.
 */
const styles = StyleSheet.create({
  typed: {
    ...StyleSheet.absoluteFill,
    color: 'rgba(0, 0, 0, 0.004)',
    textAlign: 'right',
    textAlignVertical: 'center',
    includeFontPadding: false,
    padding: 0,
    margin: 0,
    outlineStyle: 'solid',
    outlineWidth: 0,
    ...asShrunkBelow,
  },
})
