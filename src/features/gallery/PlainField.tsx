/*
 * Draws a text input whose value is held by the parent, with one label as both placeholder and
 * accessible name, and without automatic capitals.
 */
import { TextInput } from 'react-native'
import { colors } from '@/ui/tokens'

export function PlainField({ value, onChange, label }: { value: string; onChange: (text: string) => void; label: string }) {
  return (
    <TextInput
      value={value}
      onChangeText={onChange}
      placeholder={label}
      aria-label={label}
      autoCapitalize="none"
      style={{ color: colors.text.primary, backgroundColor: colors.surface.secondary, borderRadius: 12, padding: 12, fontSize: 16 }}
    />
  )
}
