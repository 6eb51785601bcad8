import { useEffect, useRef } from 'react'
import { TextInput } from 'react-native'
import { keyboardNow } from '@/platform/keyboard'

let rescueInput: TextInput | null = null

/** A hidden field through which a keyboard that no field owns can be closed. Mounted once, by the root layout. */
export function KeyboardRescueHost() {
  const input = useRef<TextInput>(null)
  useEffect(() => {
    rescueInput = input.current
    return () => {
      rescueInput = null
    }
  }, [])
  return (
    <TextInput
      ref={input}
      showSoftInputOnFocus={false}
      caretHidden
      tabIndex={-1}
      aria-hidden
      importantForAccessibility="no-hide-descendants"
      style={{ position: 'absolute', width: 1, height: 1, padding: 0, opacity: 0 }}
    />
  )
}

/** Tells whether it has closed one. */
export function rescueDismissKeyboard(): boolean {
  if (!rescueInput || !keyboardNow().shown) return false
  rescueInput.focus()
  rescueInput.blur()
  return true
}
