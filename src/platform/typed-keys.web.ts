import { focusedField } from './focused-field.web'
import type * as phone from './typed-keys'

/**
 * Neither beneath the lock nor below a dialog. What says nothing, such as the start's logo or a shield against second taps,
 * lies over a keypad for a moment only. Whoever types at once would lose their first digits to it.
 */
function isInFront(keypad: Element): boolean {
  const { left, top, width, height } = keypad.getBoundingClientRect()
  const found = document.elementsFromPoint(left + width / 2, top + height / 2).find((element) => !element.closest('[aria-hidden=true]'))
  return keypad.contains(found ?? null)
}

export const onTypedKey: typeof phone.onTypedKey = (keypad, press) => {
  const hear = (event: KeyboardEvent) => {
    if (!/^(\d|Backspace)$/.test(event.key) || event.repeat || event.ctrlKey || event.altKey || event.metaKey) return
    if (event.defaultPrevented || focusedField() || !isInFront(keypad as unknown as Element)) return
    // What this press opens may bring a keypad of its own, which must not hear it too.
    event.preventDefault()
    press(event.key)
  }
  window.addEventListener('keydown', hear)
  return () => window.removeEventListener('keydown', hear)
}
