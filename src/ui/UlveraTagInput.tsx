/*
 * Lets people type a tag, cleans it on the way to the caller, and shows how it stands: taken, free
 * or being checked. The caller owns both the value and the availability; this component keeps only
 * the focus and a note of what the last cleaning left over. Each change runs through `change`, and
 * the cleaned tag returns as `value`, from which the frame, the "@", the counter and the notice
 * below are drawn.
 */
import { useImperativeHandle, useRef, useState, type Ref } from 'react'
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native'
import { useTranslation } from '@/i18n'
import { aroundTextField, type TextField } from '@/platform/TextField'
import { useFieldFocus } from './field-focus'
import { FieldInput, fieldInputStyle, FieldLabel, fieldMetaFontFamily } from './field-look'
import { BEHIND_TEXT, type FieldHandle } from './InputField'
import { SELECTED_MARK_SIZE, SelectedMark } from './SelectedMark'
import { UlveraTagFieldFrame } from './tag-field-look'
import { hasLettersNoTagTakes, sanitizeUlveraTagInput, ULVERA_TAG_MAX_LENGTH, type TagAvailability } from './tag/tag-rules'
import { Text } from './Text'
import { colors } from './tokens/palette'
import { inputSizeTokens } from './tokens/sizes'
import { typographyStyles } from './tokens/text-styles'

type UlveraTagInputProps = {
  ref?: Ref<FieldHandle>
  /** Without the "@". */
  value: string
  /** Receives a clean tag, whatever was typed. */
  onChangeText: (tag: string) => void
  /**
   * Decides the frame's error state, the mark at the end of the field and which of the two
   * messages may show.
   */
  availability: TagAvailability
  /**
   * Also the field's accessible name. Without it the gap above the frame goes, too.
   */
  label?: string
  /**
   * Limits the field, the cleaned tag and the counter alike.
   */
  maxLength?: number
  availableMessage?: string
  unavailableMessage?: string
  onFocus?: () => void
  onBlur?: () => void
}

export function UlveraTagInput({
  ref,
  value,
  onChangeText,
  availability,
  label,
  maxLength = ULVERA_TAG_MAX_LENGTH,
  availableMessage,
  unavailableMessage,
  onFocus,
  onBlur,
}: UlveraTagInputProps) {
  const { t } = useTranslation()
  const input = useRef<TextField>(null)
  /** What was left of a text that has lost letters. A suggestion may have taken its place since. */
  const [remainder, setRemainder] = useState<string>()
  const { focused, handlers } = useFieldFocus({ onFocus, onBlur })
  // Callers get a handle that can only focus. It needs no dependencies, because the ref is read at
  // the moment of the call.
  useImperativeHandle(ref, () => ({ focus: () => input.current?.focus() }), [])

  const isTaken = availability === 'unavailable'
  // While idle or checking there is no message, and an answer whose text was not given shows
  // nothing either.
  const answer = { available: availableMessage, unavailable: unavailableMessage, idle: undefined, checking: undefined }[availability]

  // Suppose a text lost letters and "ab" is left: `remainder` becomes "ab", and the hint on
  // letters shows once `value` is "ab" as well. If a suggestion then sets another value, the two
  // differ and the hint goes. A text that lost no letters sets undefined, which equals no string.
  // If nothing is left, both are empty and the hint still shows.
  const change = (text: string) => {
    const tag = sanitizeUlveraTagInput(text, maxLength)
    setRemainder(hasLettersNoTagTakes(text) ? tag : undefined)
    onChangeText(tag)
  }

  // A taken tag outranks focus in the look of the frame, and focus outranks a filled field. The
  // "@" and the status take no touches, so a tap on them falls through to the Pressable behind,
  // which focuses the field. Below the frame, the hint on lost letters comes before the answer on
  // availability.
  return (
    <View style={styles.field}>
      {label ? <FieldLabel style={fieldMetaFontFamily}>{label}</FieldLabel> : null}
      <UlveraTagFieldFrame
        state={isTaken ? 'error' : focused ? 'focus' : value ? 'filled' : 'default'}
        marginTop={label ? inputSizeTokens.inputGapLabelOn : 0}
        {...aroundTextField}
      >
        <Pressable {...BEHIND_TEXT} onPress={() => input.current?.focus()} style={StyleSheet.absoluteFill} />
        <View pointerEvents="none" aria-hidden>
          <Text {...typographyStyles.calloutMedium} color={value ? '$inputText' : '$inputPlaceholder'}>
            @
          </Text>
        </View>
        <FieldInput
          {...handlers}
          ref={input}
          value={value}
          onChangeText={change}
          maxLength={maxLength}
          aria-label={label}
          keyboardType="ascii-capable"
          autoCapitalize="none"
          autoCorrect={false}
          style={fieldInputStyle}
        />
        <View pointerEvents="none" style={styles.status}>
          {availability === 'checking' ? <ActivityIndicator size="small" color={colors.text.tertiary} /> : <SelectedMark selected={availability === 'available'} />}
        </View>
      </UlveraTagFieldFrame>
      <View style={styles.below}>
        <View aria-live="polite" style={styles.message}>
          {remainder === value ? (
            <Text {...typographyStyles.footnoteMedium} color="$textSecondary">
              {t('createProfile.tagLetters')}
            </Text>
          ) : answer ? (
            <Text {...typographyStyles.footnoteMedium} color={isTaken ? '$accentRed' : '$accentBlue'}>
              {answer}
            </Text>
          ) : null}
        </View>
        <Text {...typographyStyles.footnoteMedium} color={isTaken ? '$accentRed' : '$textTertiary'}>
          {`${value.length}/${maxLength}`}
        </Text>
      </View>
    </View>
  )
}

/**
 * The message takes the free width of its row, which holds the counter at the right end even when
 * there is no message.
 */
const styles = StyleSheet.create({
  field: { width: '100%' },
  // Keeps its room, whatever it shows.
  status: { width: SELECTED_MARK_SIZE, height: SELECTED_MARK_SIZE, flexShrink: 0, alignItems: 'center', justifyContent: 'center' },
  below: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: 8,
    width: '100%',
    marginTop: inputSizeTokens.inputGapLabelOff,
  },
  message: { flex: 1 },
})
