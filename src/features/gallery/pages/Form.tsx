import { useRef, useState } from 'react'
import { TextInput, View } from 'react-native'
import { useSharedValue } from 'react-native-reanimated'
import { Button, dismissKeyboard, FormScrollView, Text } from '@/ui'
import { useFocusedInputRevealContext } from '@/ui/focused-input-reveal'
import { useKeyboardHeight, useKeyboardVisible } from '@/ui/hooks'
import { colors, typographyStyles } from '@/ui/tokens'

const FIELDS = ['First name', 'Last name', 'Street', 'House number', 'Postcode', 'City', 'Region', 'Country', 'Phone', 'E-mail']

/** Ten fields under a floating footer. Give the keyboard a height in the panel and step through them. */
export default function Form() {
  const scrollY = useSharedValue(0)
  const [footerHeight, setFooterHeight] = useState(0)
  const inputs = useRef<(TextInput | null)[]>([])
  return (
    <View style={{ flex: 1 }}>
      <FormScrollView
        scrollY={scrollY}
        obscuredBottom={footerHeight}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{ padding: 16, gap: 16, paddingBottom: footerHeight + 16 }}
      >
        {FIELDS.map((name, at) => (
          <PlainField
            key={name}
            name={name}
            ref={(input) => {
              inputs.current[at] = input
            }}
            onSubmit={() => inputs.current[at + 1]?.focus()}
          />
        ))}
      </FormScrollView>
      <View
        onLayout={({ nativeEvent }) => setFooterHeight(nativeEvent.layout.height)}
        style={{ position: 'absolute', left: 0, right: 0, bottom: 0, padding: 16, gap: 8, backgroundColor: colors.overlay }}
      >
        <KeyboardReport />
        <Button fullWidth onPress={dismissKeyboard}>
          Close the keyboard
        </Button>
      </View>
    </View>
  )
}

function PlainField({ name, ref, onSubmit }: { name: string; ref: (input: TextInput | null) => void; onSubmit: () => void }) {
  const reveal = useFocusedInputRevealContext()
  return (
    <TextInput
      ref={ref}
      placeholder={name}
      aria-label={name}
      placeholderTextColor={colors.text.tertiary}
      submitBehavior="submit"
      onSubmitEditing={onSubmit}
      onFocus={reveal?.onInputFocus}
      onBlur={reveal?.onInputBlur}
      style={{
        ...typographyStyles.bodyRegular,
        height: 56,
        paddingHorizontal: 16,
        color: colors.text.primary,
        backgroundColor: colors.input.bg,
        borderRadius: 20,
      }}
    />
  )
}

function KeyboardReport() {
  const height = useKeyboardHeight()
  const isVisible = useKeyboardVisible()
  return (
    <Text {...typographyStyles.footnoteRegular} color="$textSecondary">
      {isVisible ? `Keyboard shown, ${height} high` : 'Keyboard hidden'}
    </Text>
  )
}
