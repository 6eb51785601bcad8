/*
 * Answers from the DOM which text field has the focus, and where an element stands in the
 * viewport.
 */
import type * as phone from './focused-field'

const NOT_TYPED_INTO = ['button', 'checkbox', 'color', 'file', 'image', 'radio', 'range', 'reset', 'submit']

/**
 * Inputs such as checkboxes and buttons share the tag with text fields, so the type decides.
 */
const isTextField = (element: Element | null) => element instanceof HTMLTextAreaElement || (element instanceof HTMLInputElement && !NOT_TYPED_INTO.includes(element.type))

export const focusedField: typeof phone.focusedField = () =>
  isTextField(document.activeElement) ? (document.activeElement as unknown as ReturnType<typeof phone.focusedField>) : null

export const frameInWindow: typeof phone.frameInWindow = async (view) => (view as unknown as Element).getBoundingClientRect()
