import { useFormState } from 'react-hook-form'
import { Button } from '../Button'
import { useFormAround } from './Form'

/** Disabled until the form is valid, busy while it saves. */
export function SubmitButton({ children }: { children: string }) {
  const { control, submit } = useFormAround()
  const { isValid, isSubmitting } = useFormState({ control })
  return (
    <Button fullWidth disabled={!isValid} loading={isSubmitting} onPress={submit}>
      {children}
    </Button>
  )
}
