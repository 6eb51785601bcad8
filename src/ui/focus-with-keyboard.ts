import { keyboardNow } from '@/platform/keyboard'
import type { TextField } from '@/platform/TextField'

/** A field can keep the focus while its keyboard is closed. Then only letting go and focusing again brings the keyboard back. */
export function focusWithKeyboard(input: TextField | null): void {
  if (!input) return
  if (!input.isFocused() || keyboardNow().shown) return input.focus()
  input.blur()
  requestAnimationFrame(() => input.focus())
}
