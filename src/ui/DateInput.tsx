import { useLayoutEffect, useRef } from 'react'
import { withoutDigitOfDeletedMark } from './deleted-mark'
import { InputField, type InputFieldProps, type InForm } from './InputField'

/** A mark stands as soon as the day or the month is complete. */
function writtenAsDate(text: string): string {
  const digits = text.replace(/\D/g, '').slice(0, 8)
  return digits.replace(/^(\d{2})(\d{0,2})/, (_, day: string, month: string) => `${day}.${month}${month.length === 2 ? '.' : ''}`)
}

type DateInputProps = Pick<InputFieldProps, 'label' | 'placeholder' | 'error' | InForm> & {
  value: string
  /** Receives the date as far as it is typed, "31.12.19". Whether such a day exists is not checked. */
  onChangeText: (text: string) => void
}

export function DateInput({ value, onChangeText, ...field }: DateInputProps) {
  const previous = useRef(value)
  useLayoutEffect(() => {
    previous.current = value
  }, [value])

  const change = (text: string) => {
    previous.current = writtenAsDate(withoutDigitOfDeletedMark(text, previous.current))
    onChangeText(previous.current)
  }

  // Others write the month first, and must see while they type that it comes second here.
  const order = value && field.placeholder
  return <InputField {...field} subtext={order} value={value} onChangeText={change} keyboardType="number-pad" autoCapitalize="none" maxLength={10} />
}
