import { useLayoutEffect, type ReactNode } from 'react'
import { useController, type Control, type FieldPath, type FieldPathValue, type FieldValues } from 'react-hook-form'
import type { InForm, InputFieldProps } from '../InputField'
import { useFormAround } from './Form'

type FormFieldProps<Values extends FieldValues> = {
  control: Control<Values>
  name: FieldPath<Values>
  /** The text for each type of error. A type without one, such as "required", only keeps the button disabled. */
  errors?: Record<string, string>
  /** Errors show once the field has been left, and before that as soon as this says that the text is complete. */
  isComplete?: (text: string) => boolean
  /** Draws one of the kit's text fields with what it receives. */
  children: (field: Required<Pick<InputFieldProps, InForm | 'value' | 'onChangeText'>> & Pick<InputFieldProps, 'error'>) => ReactNode
}

/** A text field of a form. A letter draws this field alone. */
export function FormField<Values extends FieldValues>({ control, name, errors, isComplete, children }: FormFieldProps<Values>) {
  const { field, fieldState } = useController({ control, name })
  const { order, join, round, beginRound, focus, submit } = useFormAround()
  useLayoutEffect(() => {
    beginRound()
    return beginRound
  }, [beginRound])
  useLayoutEffect(() => join(name), [join, name, round])

  const value: string = field.value
  // The library tells news of what has been read alone, so both are read each time.
  const { error, isTouched } = fieldState
  const isJudged = value.trim() !== '' && (isTouched || isComplete?.(value))
  const next = order[order.indexOf(name) + 1]
  return children({
    ref: field.ref,
    value,
    onChangeText: field.onChange,
    onBlur: field.onBlur,
    error: isJudged && error ? errors?.[error.type] : undefined,
    returnKeyType: next ? 'next' : 'done',
    submitBehavior: next ? 'submit' : 'blurAndSubmit',
    onSubmitEditing: () => (next ? focus(next) : submit()),
  })
}

type FormChoiceProps<Values extends FieldValues, Name extends FieldPath<Values>> = {
  control: Control<Values>
  name: Name
  children: (choice: { value: FieldPathValue<Values, Name>; onValueChange: (value: FieldPathValue<Values, Name>) => void }) => ReactNode
}

/** A picker of a form. The keyboard's "next" passes it by. */
export function FormChoice<Values extends FieldValues, Name extends FieldPath<Values>>({ control, name, children }: FormChoiceProps<Values, Name>) {
  const { field } = useController({ control, name })
  return children({ value: field.value, onValueChange: field.onChange })
}
