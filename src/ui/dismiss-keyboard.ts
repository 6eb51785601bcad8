/*
 * Blurs the focused field, then hides the keyboard; without a field, a successful rescue ends it
 * early.
 */
import { focusedField } from '@/platform/focused-field'
import { hideKeyboard } from '@/platform/keyboard'
import { rescueDismissKeyboard } from './KeyboardRescueHost'

export function dismissKeyboard(): void {
  const field = focusedField()
  if (field) field.blur()
  else if (rescueDismissKeyboard()) return
  hideKeyboard()
}
