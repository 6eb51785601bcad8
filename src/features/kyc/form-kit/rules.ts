import type { FieldValues } from '@/ui/form'

type Faults<Values> = Partial<Record<keyof Values, { type: string }>>

/** What the check of a form gives back. */
export const checked = <Values extends FieldValues>(values: Values, errors: Faults<Values>) =>
  Object.keys(errors).length ? { values: {}, errors } : { values, errors: {} }

/** For a form that is valid once these fields are filled. Blanks alone fill nothing. */
export const requires =
  <Values extends FieldValues>(...fields: (keyof Values)[]) =>
  (values: Values) => {
    const empty = fields.filter((field) => !String(values[field] ?? '').trim())
    return checked(values, Object.fromEntries(empty.map((field) => [field, { type: 'required' }])) as Faults<Values>)
  }
