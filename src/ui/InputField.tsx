/*
 * Draws a text field in a frame, with an optional label, icon, trailing content and arrow, and a
 * line of help or error below. A press area behind the text focuses the input, so a tap beside the
 * text works too. When the field is not editable, the input is read-only and out of reach, and the
 * press area becomes a button for `onPress`. The caller's override, focus and value decide in that
 * order which state the frame shows.
 */
import { useEffect, useId, useImperativeHandle, useRef, type ReactNode, type Ref } from 'react'
import { Pressable, StyleSheet, View, type TextInputProps } from 'react-native'
import { describedBy } from '@/platform/described-by'
import { aroundTextField, type TextField } from '@/platform/TextField'
import { touchArea } from '@/platform/touch-area'
import { ChevronRightIcon } from '@/icons'
import { useFieldFocus } from './field-focus'
import { FieldFrame, FieldInput, fieldInputStyle, FieldLabel, fieldMetaFontFamily, FieldSubtext, type FieldState } from './field-look'
import { colors } from './tokens/palette'
import { inputSizeTokens } from './tokens/sizes'

/**
 * All that a caller gets through the ref; the input itself is not handed out.
 */
export type FieldHandle = { focus: () => void }

export type InputFieldProps = Pick<
  TextInputProps,
  | 'placeholder'
  | 'value'
  | 'onChangeText'
  | 'keyboardType'
  | 'autoCapitalize'
  | 'secureTextEntry'
  | 'textContentType'
  | 'maxLength'
  | 'autoFocus'
  | 'returnKeyType'
  | 'submitBehavior'
> & {
  ref?: Ref<FieldHandle>
  variant?: 'default' | 'card'
  /** The look to show, whatever focus and value say. */
  state?: FieldState
  /**
   * Also the accessible name unless `aria-label` is given. An empty label gives way to the
   * placeholder there.
   */
  label?: string
  /** For screen readers, where the visible label stands elsewhere. */
  'aria-label'?: string
  subtext?: string
  /** Stands in place of the subtext, even when it is empty. */
  error?: string
  /**
   * Only drawn: presses on it go through to the area behind.
   */
  icon?: ReactNode
  /**
   * May hold buttons, since its children take presses while the space around them lets them
   * through.
   */
  trailing?: ReactNode
  showArrow?: boolean
  onArrowPress?: () => void
  onFocus?: () => void
  onBlur?: () => void
  onPressIn?: () => void
  onPressOut?: () => void
  /** Only of a field that is not editable, which is a button. */
  onPress?: () => void
  /**
   * When false, focus through the ref, `autoFocus` and the soft keyboard are off as well.
   */
  editable?: boolean
  onSubmitEditing?: () => void
}

/** What a form sets on each of its text fields, beside value and error. */
export type InForm = 'ref' | 'onBlur' | 'returnKeyType' | 'submitBehavior' | 'onSubmitEditing'

/**
 * Added to the line only for an error, so that plain help is not announced as an alert.
 */
const ANNOUNCED = { role: 'alert', 'aria-live': 'polite' } as const
/** The toolkit hands it on, but does not know it. */
const INVALID = { 'aria-invalid': true } as object

export function InputField({
  ref,
  variant = 'default',
  state,
  label,
  subtext,
  error,
  icon,
  trailing,
  showArrow = false,
  onArrowPress,
  onFocus,
  onBlur,
  onPressIn,
  onPressOut,
  onPress,
  editable = true,
  autoFocus = false,
  value,
  placeholder,
  'aria-label': name = label || placeholder,
  ...typing
}: InputFieldProps) {
  const input = useRef<TextField>(null)
  const { focused, handlers } = useFieldFocus({ onFocus, onBlur })

  // Does nothing while the field is not editable. The handle is rebuilt when `editable` changes,
  // because its function holds on to that value.
  useImperativeHandle(ref, () => ({ focus: () => editable && input.current?.focus() }), [editable])
  useEffect(() => {
    // Runs again when `editable` turns true, which a focus on mounting alone would miss.
    if (!autoFocus || !editable) return
    const frame = requestAnimationFrame(() => input.current?.focus())
    // A field that unmounts or is locked within the frame must not take the focus any more.
    return () => cancelAnimationFrame(frame)
  }, [autoFocus, editable])

  // A field with text shows 'focus' while it has the focus and 'filled' afterwards. An empty
  // string counts as no value and gives 'default'.
  const shownState = state ?? (focused ? 'focus' : value ? 'filled' : 'default')
  // The variant shapes a field at rest only; in other states a card gets the default frame.
  const isAtRest = shownState === 'default' || shownState === 'filled'
  // An error of '' makes the line empty, so neither text nor gap appears below, and the input is
  // not marked invalid.
  const line = error ?? subtext
  // Ties the input to the line below it; `useId` keeps several fields on one screen apart.
  const lineId = useId()

  return (
    <View style={styles.field}>
      {label ? <FieldLabel style={fieldMetaFontFamily}>{label}</FieldLabel> : null}
      <View style={{ width: '100%', marginTop: label ? inputSizeTokens.inputGapLabelOn : 0, gap: line ? inputSizeTokens.inputGapLabelOff : 0 }}>
        <FieldFrame state={shownState} variant={isAtRest ? variant : 'default'} {...(editable && aroundTextField)}>
          <Pressable
            {...(editable ? BEHIND_TEXT : { role: 'button', 'aria-label': name })}
            onPress={editable ? () => input.current?.focus() : onPress}
            onPressIn={onPressIn}
            onPressOut={onPressOut}
            style={styles.pressArea}
          />
          {icon != null && (
            <View pointerEvents="none" style={styles.icon}>
              {icon}
            </View>
          )}
          <FieldInput
            {...typing}
            {...handlers}
            ref={input}
            value={value}
            placeholder={placeholder}
            placeholderTextColor="$inputPlaceholder"
            aria-label={name}
            {...(line && describedBy(lineId, line))}
            {...(error && INVALID)}
            autoFocus={autoFocus && editable}
            readOnly={!editable}
            showSoftInputOnFocus={editable}
            {...(!editable && { tabIndex: -1, pointerEvents: 'none' })}
            style={fieldInputStyle}
          />
          {trailing != null && (
            <View pointerEvents="box-none" style={styles.end}>
              {trailing}
            </View>
          )}
          {showArrow && <Arrow onPress={onArrowPress} name={name} />}
        </FieldFrame>
        {line ? (
          <FieldSubtext id={lineId} {...(error && ANNOUNCED)} style={fieldMetaFontFamily} color={error ? '$accentRed' : '$inputSubtext'}>
            {line}
          </FieldSubtext>
        ) : null}
      </View>
    </View>
  )
}

/** Without a press of its own it leaves its presses to the field. */
function Arrow({ onPress, name }: { onPress?: () => void; name?: string }) {
  const chevron = <ChevronRightIcon size={inputSizeTokens.inputArrowSize} color={colors.text.secondary} />
  if (!onPress) {
    return (
      <View pointerEvents="none" style={styles.end}>
        {chevron}
      </View>
    )
  }
  // Brings a style among its props, which the `style` after the spread would replace, so it is
  // merged in again there.
  const area = touchArea(8)
  return (
    <Pressable {...area} role="button" aria-label={name} onPress={onPress} style={[styles.end, area.style]}>
      {chevron}
    </Pressable>
  )
}

/** For fingers only: keys and screen readers find the text itself. */
export const BEHIND_TEXT = { accessible: false, 'aria-hidden': true, tabIndex: -1 } as const

/**
 * The press area is taken out of the row's flow and drawn before the icon and the text, so these
 * lie on top of it.
 */
const styles = StyleSheet.create({
  field: { width: '100%' },
  pressArea: { ...StyleSheet.absoluteFill, borderRadius: 20 },
  icon: { width: inputSizeTokens.inputIconSize, height: inputSizeTokens.inputIconSize, alignItems: 'center', justifyContent: 'center' },
  end: { flexShrink: 0, alignItems: 'center', justifyContent: 'center' },
})
