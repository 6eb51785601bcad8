/*
 * Finds the focused text field and measures a view's upper and lower edge in the window, turning
 * the callback into a promise.
 */
import { TextInput, type HostInstance } from 'react-native'

export type Frame = { top: number; bottom: number }

/** The text field that has the focus. */
export const focusedField = (): HostInstance | null => TextInput.State.currentlyFocusedInput()

export const frameInWindow = (view: HostInstance): Promise<Frame> =>
  new Promise((resolve) => view.measureInWindow((_left, top, _width, height) => resolve({ top, bottom: top + height })))
