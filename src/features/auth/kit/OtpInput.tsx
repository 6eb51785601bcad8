import { useEffect, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { useTranslation } from '@/i18n'
import { TextField } from '@/platform/TextField'
import { Text } from '@/ui'
import { useFieldFocus } from '@/ui/field-focus'
import { focusWithKeyboard } from '@/ui/focus-with-keyboard'
import { usePageSettled } from '@/ui/hooks'
import { onceSheetsAreGone } from '@/ui/once-sheets-are-gone'
import { colors, typographyStyles } from '@/ui/tokens'

/** The digits of every one-time code. */
export const OTP_CODE_LENGTH = 6

type OtpInputProps = {
  value: string
  onChangeText: (digits: string) => void
  length?: number
  error?: boolean
  /** Also takes the focus back when an error is over, or another code is on its way. */
  autoFocus?: boolean
  codesSent?: number
  placeholder?: string
}

/** One invisible field over a row of boxes: only so can a code be pasted, or filled in by the system. */
export function OtpInput({ value, onChangeText, length = OTP_CODE_LENGTH, error = false, autoFocus = false, codesSent = 1, placeholder = '0' }: OtpInputProps) {
  const { t } = useTranslation()
  const input = useRef<TextField>(null)
  const turn = error ? 0 : codesSent
  const lastTurn = useRef(turn)
  const { handlers } = useFieldFocus({})

  usePageSettled((isInFront) => isInFront && focusWithKeyboard(input.current), autoFocus)
  useEffect(() => {
    const isNext = turn > 0 && turn !== lastTurn.current
    lastTurn.current = turn
    return autoFocus && isNext ? onceSheetsAreGone(() => focusWithKeyboard(input.current)) : undefined
  }, [autoFocus, turn])

  const change = (text: string) => {
    const digits = text.replace(/\D/g, '').slice(0, length)
    if (digits !== value) onChangeText(digits)
  }

  return (
    <View>
      <View aria-hidden style={styles.row}>
        {Array.from({ length }, (_, index) => (
          <View key={index} style={[styles.box, error ? styles.wrong : index === value.length && styles.next]}>
            <Text {...typographyStyles.title3Emphasized} color={value[index] ? '$inputText' : '$inputPlaceholder'}>
              {value[index] ?? placeholder}
            </Text>
          </View>
        ))}
      </View>
      <TextField
        {...handlers}
        ref={input}
        value={value}
        onChangeText={change}
        aria-label={t('a11y.otpInput')}
        keyboardType="number-pad"
        autoComplete="one-time-code"
        textContentType="oneTimeCode"
        caretHidden
        style={styles.field}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  box: { flex: 1, height: 56, borderRadius: 16, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.input.bg },
  next: { backgroundColor: colors.input.focusBg },
  wrong: { borderWidth: 1, borderColor: colors.accent.red },
  // Of tiny letters, so that a touch anywhere puts the caret behind the last one. An iPhone touches nothing with an opacity below 0.01.
  field: { ...StyleSheet.absoluteFill, opacity: 0.02, color: 'transparent', fontSize: 1, padding: 0 },
})
