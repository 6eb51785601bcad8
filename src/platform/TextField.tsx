import type { MouseEventHandler } from 'react'
import { TextInput } from 'react-native'

/** The toolkit's text input. In a browser it is taught to behave as on a phone. */
export const TextField = TextInput
export type TextField = TextInput

type OnTouch = (event: { target: unknown }) => void
type Surroundings = { onMouseDown?: MouseEventHandler; onPointerDown?: OnTouch; onTouchStart?: OnTouch }

let touched: unknown

/** Properties of what lies around a text field: a press there leaves the focus in the field. */
export const aroundTextField: Surroundings = {
  onTouchStart: ({ target }) => {
    touched = target
  },
}

/** Whether the latest touch, which was on `target`, fell there. */
export const isAroundTextField = (target: unknown): boolean => touched === target
