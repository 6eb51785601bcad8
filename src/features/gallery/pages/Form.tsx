import { useRef, useState } from 'react'
import { View } from 'react-native'
import { useSharedValue } from 'react-native-reanimated'
import { Button, dismissKeyboard, FormScrollView, InputField, Text } from '@/ui'
import { useKeyboardHeight, useKeyboardVisible } from '@/ui/hooks'
import type { FieldHandle } from '@/ui/InputField'
import { colors, typographyStyles } from '@/ui/tokens'

const FIELDS = ['First name', 'Last name', 'Street', 'House number', 'Postcode', 'City', 'Region', 'Country', 'Phone', 'E-mail']

/** Ten fields under a floating footer. Give the keyboard a height in the panel and step through them. */
export default function Form() {
  const scrollY = useSharedValue(0)
  const [footerHeight, setFooterHeight] = useState(0)
  const fields = useRef<(FieldHandle | null)[]>([])
  return (
    <View style={{ flex: 1 }}>
      <FormScrollView
        scrollY={scrollY}
        obscuredBottom={footerHeight}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{ padding: 16, gap: 16, paddingBottom: footerHeight + 16 }}
      >
        {FIELDS.map((name, at) => (
          <InputField
            key={name}
            placeholder={name}
            ref={(field) => {
              fields.current[at] = field
            }}
            returnKeyType="next"
            submitBehavior="submit"
            onSubmitEditing={() => fields.current[at + 1]?.focus()}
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

function KeyboardReport() {
  const height = useKeyboardHeight()
  const isVisible = useKeyboardVisible()
  return (
    <Text {...typographyStyles.footnoteRegular} color="$textSecondary">
      {isVisible ? `Keyboard shown, ${height} high` : 'Keyboard hidden'}
    </Text>
  )
}
