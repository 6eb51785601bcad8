import { useEffect, useImperativeHandle, useRef, type ReactNode, type Ref } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { aroundTextField, type TextField } from '@/platform/TextField'
import { touchArea } from '@/platform/touch-area'
import { focusWithKeyboard } from './focus-with-keyboard'
import { BEHIND_TEXT, type FieldHandle } from './InputField'
import { Text } from './Text'
import { colors } from './tokens/palette'
import { typographyStyles } from './tokens/text-styles'
import { TypedAmount } from './TypedAmount'

export type AmountInputFieldProps = {
  ref?: Ref<FieldHandle>
  /** Shown as it is. The screen knows the rules of what may be typed. */
  value: string
  onChangeText: (text: string) => void
  currencySymbol?: string
  symbolPosition?: 'before' | 'after'
  placeholder?: string
  subtext?: string
  /** Keeps room for so many lines, so that nothing moves when one appears. */
  subtextMinLines?: number
  secondarySubtext?: string
  /** Makes the first line under the amount a button. */
  onSubtextPress?: () => void
  subtextLeading?: ReactNode
  subtextTrailing?: ReactNode
  amountTrailing?: ReactNode
  autoFocus?: boolean
  maxLength?: number
}

export function AmountInputField({
  ref,
  value,
  onChangeText,
  currencySymbol,
  symbolPosition = 'after',
  placeholder = '0',
  amountTrailing,
  autoFocus = true,
  maxLength,
  ...below
}: AmountInputFieldProps) {
  const input = useRef<TextField>(null)
  const focus = () => focusWithKeyboard(input.current)

  useImperativeHandle(ref, () => ({ focus }), [])
  useEffect(() => {
    if (!autoFocus) return
    const frame = requestAnimationFrame(focus)
    return () => cancelAnimationFrame(frame)
  }, [autoFocus])

  const symbol = currencySymbol ? (
    <View pointerEvents="none" style={styles.fixed}>
      <Text {...FIGURE} color="$textPrimary">
        {currencySymbol}
      </Text>
    </View>
  ) : null

  return (
    <View style={styles.field}>
      <View style={styles.row} {...aroundTextField}>
        <Pressable {...BEHIND_TEXT} onPress={focus} style={StyleSheet.absoluteFill} />
        {symbolPosition === 'before' && symbol}
        <TypedAmount
          ref={input}
          value={value}
          placeholder={placeholder}
          onChangeText={onChangeText}
          aria-label={currencySymbol}
          maxLength={maxLength}
          autoFocus={autoFocus}
          figure={FIGURE}
          color={value ? '$textPrimary' : '$textTertiary'}
          cursorColor={colors.text.primary}
          style={styles.amount}
        />
        {symbolPosition === 'after' && symbol}
        {amountTrailing != null && (
          <View pointerEvents="box-none" style={styles.fixed}>
            {amountTrailing}
          </View>
        )}
      </View>
      <Subtexts {...below} />
    </View>
  )
}

type SubtextsProps = Pick<AmountInputFieldProps, 'subtext' | 'subtextMinLines' | 'secondarySubtext' | 'onSubtextPress' | 'subtextLeading' | 'subtextTrailing'>

function Subtexts({ subtext, subtextMinLines, secondarySubtext, onSubtextPress, subtextLeading, subtextTrailing }: SubtextsProps) {
  if (!subtext && !secondarySubtext && !subtextMinLines) return null
  const line = (
    <View style={styles.subtext}>
      {subtextLeading}
      <Text {...SUBTEXT} color="$textTertiary" textAlign="center" flexShrink={1} maxWidth={280}>
        {subtext}
      </Text>
      {subtextTrailing}
    </View>
  )
  return (
    <View style={[styles.subtexts, subtextMinLines ? { minHeight: subtextMinLines * SUBTEXT.lineHeight } : null]}>
      {!subtext ? null : onSubtextPress ? (
        <Pressable {...SUBTEXT_TOUCH} role="button" aria-label={subtext} onPress={onSubtextPress}>
          {line}
        </Pressable>
      ) : (
        line
      )}
      {secondarySubtext ? (
        <Text {...SUBTEXT} color="$textTertiary" textAlign="center">
          {secondarySubtext}
        </Text>
      ) : null}
    </View>
  )
}

const FIGURE = typographyStyles.xxlTitleEmphasized
const SUBTEXT = typographyStyles.subheadlineMedium
const SUBTEXT_TOUCH = touchArea(8)

const styles = StyleSheet.create({
  field: { width: '100%', alignItems: 'center', gap: 8 },
  row: { flexDirection: 'row', justifyContent: 'center', alignItems: 'flex-end', width: '100%', gap: 4 },
  fixed: { flexShrink: 0 },
  amount: { minWidth: 40, maxWidth: 280, flexShrink: 1 },
  subtexts: { width: '100%', alignItems: 'center', gap: 4 },
  subtext: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 4 },
})
