import { createContext, use, useLayoutEffect, useMemo, useReducer, useRef, useState, type ReactNode } from 'react'
import { useForm as useLibraryForm, type Control, type FieldPath, type FieldValues, type UseFormProps, type UseFormReturn } from 'react-hook-form'

/** Checks on every change. A failed check moves no focus, since the keyboard's "done" has just closed the keyboard. */
export const useForm = <Values extends FieldValues>(options: UseFormProps<Values>) => useLibraryForm<Values>({ mode: 'onChange', shouldFocusError: false, ...options })

type FormAround = {
  control: Control
  /** The text fields that are there, from top to bottom. */
  order: readonly string[]
  /** Joins the order. In each round all fields do so anew, since one may have come between two others. */
  join: (name: string) => () => void
  round: number
  beginRound: () => void
  focus: (name: string) => void
  submit: () => void
}

const Context = createContext<FormAround | null>(null)

export function useFormAround(): FormAround {
  const form = use(Context)
  if (!form) throw new Error('A field of a form stands outside of any <Form>')
  return form
}

type FormProps<Values extends FieldValues> = {
  form: UseFormReturn<Values>
  /** Receives valid values only. Until its promise settles the form is busy and takes no other submit. */
  onSubmit: (values: Values) => unknown
  /** Hears why `onSubmit` was rejected. The values stay, and the form is ready again. */
  onFailure?: (error: unknown) => void
  children: ReactNode
}

/** Draws nothing: it stands around the fields and the button that belong together. */
export function Form<Values extends FieldValues>({ form, onSubmit, onFailure, children }: FormProps<Values>) {
  const { control, handleSubmit, setFocus } = form
  const latest = useRef({ onSubmit, onFailure })
  useLayoutEffect(() => {
    latest.current = { onSubmit, onFailure }
  })

  const [round, beginRound] = useReducer((count: number) => count + 1, 0)
  const [order, setOrder] = useState<readonly string[]>([])
  const joined = useRef<string[]>([])
  // The effects of the fields have run before, in the order in which they are drawn.
  useLayoutEffect(() => setOrder([...joined.current]), [round])

  const isBusy = useRef(false)
  const around = useMemo(() => {
    const save = async (values: Values) => {
      const { onSubmit, onFailure } = latest.current
      try {
        await onSubmit(values)
      } catch (error) {
        if (!onFailure) throw error
        onFailure(error)
      }
    }
    return {
      control: control as unknown as Control,
      order,
      join(name: string) {
        joined.current.push(name)
        return () => void joined.current.splice(joined.current.indexOf(name), 1)
      },
      round,
      beginRound,
      focus: (name: string) => setFocus(name as FieldPath<Values>),
      async submit() {
        if (isBusy.current) return
        isBusy.current = true
        try {
          await handleSubmit(save)()
        } finally {
          isBusy.current = false
        }
      },
    }
  }, [control, order, round, setFocus, handleSubmit])
  return <Context value={around}>{children}</Context>
}
