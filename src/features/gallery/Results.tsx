/*
 * Provides a field to type in and rows that show what came of the text. The rows hold no state:
 * they draw the record they are given, and each result carries its name as `testID`.
 */
import { TextInput, View, type TextInputProps } from 'react-native'
import { Text } from '@/ui'
import { colors, typographyStyles } from '@/ui/tokens'

/** What functions make of a field's text, by their names. */
export function Results({ of }: { of: Record<string, string> }) {
  return Object.entries(of).map(([name, text]) => (
    <View key={name} style={{ flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 }}>
      <Text {...typographyStyles.caption1Regular} color="$textSecondary">
        {name}
      </Text>
      <Text {...typographyStyles.bodyMedium} color="$textPrimary" flexShrink={1} testID={name}>
        {text}
      </Text>
    </View>
  ))
}

/**
 * The caller's props are spread first, so the label, the style and the switched-off capitals and
 * correction win over them. A placeholder of the caller's is kept, and the label serves where
 * there is none.
 */
export function TriedField({ label, ...props }: { label: string } & TextInputProps) {
  return (
    <TextInput
      {...props}
      aria-label={label}
      placeholder={props.placeholder ?? label}
      placeholderTextColor={colors.text.tertiary}
      autoCapitalize="none"
      autoCorrect={false}
      style={{
        ...typographyStyles.bodyRegular,
        color: colors.text.primary,
        backgroundColor: colors.surface.secondary,
        borderRadius: 12,
        padding: 12,
        minWidth: 0,
        flexGrow: 1,
      }}
    />
  )
}
