import { hideKeyboard } from './keyboard.web'
import type * as phone from './keyboard-on-drag'

/** The toolkit's own mode closes it at every scroll here, even when a list grows shorter under the words being typed. */
export const closesKeyboardOnDrag: typeof phone.closesKeyboardOnDrag = { onTouchMove: hideKeyboard }
