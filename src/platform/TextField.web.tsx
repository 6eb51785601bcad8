import { useCallback, useEffect, useImperativeHandle, useRef, type Ref } from 'react'
import { TextInput, type TextInputProps } from 'react-native'
import { keptCaret } from './kept-caret'
import type * as phone from './TextField'

// Browsers paint a field that they fill in light blue. A transition that never ends keeps the app's own colours.
if (typeof document !== 'undefined') {
  const style = document.createElement('style')
  style.textContent = 'input:-webkit-autofill { transition: background-color 1000000s, color 1000000s }'
  document.head.append(style)
}

/** Otherwise a browser scrolls everything around the field, even a sheet that is still on its way, and leaves it so. */
function focusInPlace(this: HTMLInputElement) {
  HTMLElement.prototype.focus.call(this, { preventScroll: true })
}

function Field({ ref, autoFocus, onChange, keyboardType, submitBehavior, cursorColor, style, ...rest }: TextInputProps & { ref?: Ref<phone.TextField> }) {
  const input = useRef<HTMLInputElement>(null)
  useImperativeHandle(ref, () => input.current as unknown as phone.TextField)

  const adopt = useCallback((element: unknown) => {
    input.current = element as HTMLInputElement | null
    if (input.current) input.current.focus = focusInPlace
  }, [])

  const isEmail = keyboardType === 'email-address'
  useEffect(() => {
    if (autoFocus) input.current?.focus()
    // An input of the type "email" hides its caret and cuts spaces, so only its keyboard is asked for.
    if (isEmail && input.current) input.current.inputMode = 'email'
  }, [autoFocus, isEmail])

  const keepCaret: TextInputProps['onChange'] = (event) => {
    const field = event.target as unknown as HTMLInputElement
    const { value: typed, selectionStart } = field
    const isDeletion = String((event.nativeEvent as { inputType?: string }).inputType).startsWith('delete')
    onChange?.(event)
    // By then the text has come back from its owner.
    queueMicrotask(() => {
      if (field.value === typed || selectionStart === null || document.activeElement !== field) return
      const caret = keptCaret(typed, selectionStart, field.value, isDeletion)
      field.setSelectionRange(caret, caret)
    })
  }

  return (
    <TextInput
      {...rest}
      ref={adopt as never}
      keyboardType={isEmail ? 'default' : keyboardType}
      blurOnSubmit={submitBehavior ? submitBehavior === 'blurAndSubmit' : undefined}
      onChange={keepCaret}
      style={cursorColor ? [style, { caretColor: cursorColor } as object] : style}
    />
  )
}

export const TextField = Field as unknown as typeof phone.TextField

let pressed: unknown

export const aroundTextField: typeof phone.aroundTextField = {
  onPointerDown: ({ target }) => {
    pressed = target
  },
  onMouseDown: (event) => {
    if (!(event.target instanceof HTMLInputElement)) event.preventDefault()
  },
}

export const isAroundTextField: typeof phone.isAroundTextField = (target) => pressed === target
