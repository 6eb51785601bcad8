import { useState } from 'react'
import { useFocusedInputRevealContext } from './focused-input-reveal'

/** A field's focus, reported to the form around it and then to the field's caller. */
export function useFieldFocus({ onFocus, onBlur }: { onFocus?: () => void; onBlur?: () => void }) {
  const [focused, setFocused] = useState(false)
  const form = useFocusedInputRevealContext()
  return {
    focused,
    handlers: {
      onFocus() {
        setFocused(true)
        form?.onInputFocus()
        onFocus?.()
      },
      onBlur() {
        setFocused(false)
        form?.onInputBlur()
        onBlur?.()
      },
    },
  }
}
