import type { ComponentProps } from 'react'
import { View } from 'react-native'
import { useWindowSize } from '@/platform/window-size'
import { NumericKeypad } from '@/ui/keypad'

const KEYPAD_HEIGHT = 328
/** What the texts and dots above the keypad need at least, with the edges of the screen. */
const REST = 340

/** The keypad, smaller on small phones, so that its last row stays on the screen. */
export function FittingKeypad(props: ComponentProps<typeof NumericKeypad>) {
  const { height } = useWindowSize()
  const scale = Math.min(1, Math.max(0.7, (height - REST) / KEYPAD_HEIGHT))
  return (
    <View style={{ height: KEYPAD_HEIGHT * scale, justifyContent: 'center' }}>
      <View style={{ transform: [{ scale }] }}>
        <NumericKeypad {...props} />
      </View>
    </View>
  )
}
