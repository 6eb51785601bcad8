import { useRef, type ReactNode } from 'react'
import { View } from 'react-native'
import { focusedField } from '@/platform/focused-field'
import { keyboardNow } from '@/platform/keyboard'
import { isAroundTextField } from '@/platform/TextField'
import { watchTouches, type Touch } from '@/platform/touch-watch'
import { dismissKeyboard } from '@/ui/dismiss-keyboard'

/** A finger that moves this far scrolls or drags. */
const TAP_SLOP = 16
/** Lists take a touch over after this much. A press takes it over when the finger leaves. */
const SCROLL_BEGINS = 8

/** A tap anywhere closes the keyboard, except one into a text field or its frame. */
export function DismissKeyboardBoundary({ children }: { children?: ReactNode }) {
  const first = useRef<Touch | null>(null)
  const end = (slop: number) => (touch: Touch) => {
    const start = first.current
    first.current = null
    if (!start || Math.hypot(touch.x - start.x, touch.y - start.y) >= slop) return
    if (focusedField() !== touch.target && !isAroundTextField(touch.target)) dismissKeyboard()
  }
  const watch = watchTouches({
    onStart: (touch) => void (first.current = keyboardNow().shown ? touch : null),
    onEnd: end(TAP_SLOP),
    onTaken: end(SCROLL_BEGINS),
  })
  return (
    <View {...watch} style={{ flex: 1 }}>
      {children}
    </View>
  )
}
