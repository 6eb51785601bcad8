/*
 * Draws a button that looks like an input field, for a value chosen elsewhere, with an optional
 * label above it. The caller owns the choice and whether its list is open; the only state kept
 * here is whether a press is under way. That press, `isOpen` and `isFilled` are reduced to one
 * look for the frame inside, while the Pressable around it takes the touches and speaks to screen
 * readers.
 */
import { useState, type ReactNode } from 'react'
import { Pressable, View } from 'react-native'
import { FieldLabel, fieldMetaFontFamily } from '../field-look'
import { Text } from '../Text'
import { inputRadiusTokens, inputSizeTokens } from '../tokens/sizes'
import { typographyStyles } from '../tokens/text-styles'
import { CountryPickerPhoneTrigger, PickerTrigger } from './PickerTrigger'

type PickerFieldProps = {
  label?: string
  placeholder?: string
  /** What is chosen; without it the placeholder shows. */
  text?: string
  /** For screen readers, where the text alone says too little. */
  name?: string
  isFilled: boolean
  isOpen: boolean
  onOpen: () => void
  /** As wide as its text, for a place beside another field. */
  compact?: boolean
  icon?: ReactNode
  chevron: ReactNode
}

export function PickerField({ label, placeholder, text, name = text, isFilled, isOpen, onOpen, compact = false, icon, chevron }: PickerFieldProps) {
  const [pressed, setPressed] = useState(false)
  // Both frames accept the same four `state` values, so either fits below.
  const Trigger = compact ? CountryPickerPhoneTrigger : PickerTrigger
  // The first that holds decides the look: pressed, open, filled. Label "Country" with text
  // "Greece" is read as "Country, Greece", and without a text the placeholder takes the second
  // place.
  const trigger = (
    <Pressable
      role="button"
      aria-label={[label, name ?? placeholder].filter(Boolean).join(', ')}
      aria-expanded={isOpen}
      onPress={onOpen}
      onPressIn={() => setPressed(true)}
      onPressOut={() => setPressed(false)}
      style={{ borderRadius: inputRadiusTokens.inputRadius, ...(compact ? { alignSelf: 'flex-start' } : { width: '100%' }) }}
    >
      <Trigger state={pressed ? 'pressed' : isOpen ? 'focus' : isFilled ? 'filled' : 'default'}>
        {text !== undefined && icon}
        <Text {...typographyStyles.calloutMedium} color={text === undefined ? '$inputPlaceholder' : '$inputText'} flex={1} numberOfLines={1}>
          {text ?? placeholder}
        </Text>
        {chevron}
      </Trigger>
    </Pressable>
  )
  // An empty label counts as none, here as in the spoken name.
  if (!label) return trigger
  return (
    <View style={{ width: '100%', gap: inputSizeTokens.inputGapLabelOn }}>
      <FieldLabel style={fieldMetaFontFamily}>{label}</FieldLabel>
      {trigger}
    </View>
  )
}
