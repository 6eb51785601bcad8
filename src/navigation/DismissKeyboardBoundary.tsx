import { useRef, type ReactNode } from 'react'
import { View, type GestureResponderEvent } from 'react-native'
import { keyboardNow } from '@/platform/keyboard'
import { dismissKeyboard } from '@/ui/dismiss-keyboard'

/** A finger that moves this far scrolls or drags. */
const TAP_SLOP = 16

/** A tap anywhere closes the keyboard. It watches touches and takes none, so each still reaches its target. */
export function DismissKeyboardBoundary({ children }: { children?: ReactNode }) {
  const start = useRef<{ x: number; y: number } | null>(null)
  const begin = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => {
    start.current ??= keyboardNow().shown ? { x: pageX, y: pageY } : null
  }
  const end = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => {
    const from = start.current
    start.current = null
    if (from && Math.hypot(pageX - from.x, pageY - from.y) < TAP_SLOP) dismissKeyboard()
  }
  return (
    <View style={{ flex: 1 }} onTouchStart={begin} onTouchEnd={end} onTouchCancel={() => void (start.current = null)}>
      {children}
    </View>
  )
}
