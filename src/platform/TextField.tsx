import type { MouseEventHandler } from 'react'
import { TextInput } from 'react-native'

/** The toolkit's text input. In a browser it is taught to behave as on a phone. */
export const TextField = TextInput
export type TextField = TextInput

/** Properties of what lies around a text field: a press there leaves the focus in the field. */
export const aroundTextField: { onMouseDown?: MouseEventHandler } = {}
