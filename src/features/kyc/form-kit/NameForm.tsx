/*
 * Asks for a first and a last name in a StepForm. The resolver requires both to hold more than
 * blanks, and the blanks around them are cut only on submit, so typing is not disturbed: " Ann "
 * is handed on as "Ann".
 */
import { useTranslation } from '@/i18n'
import { InputField } from '@/ui'
import { FormField, useForm } from '@/ui/form'
import { requires } from './rules'
import { StepForm, type StepFrame } from './StepForm'

type Name = { firstName: string; lastName: string }

/**
 * Made once outside the component, so the form gets the same resolver at each render.
 */
const isComplete = requires<Name>('firstName', 'lastName')

type NameFormProps = StepFrame & {
  /** What it begins with. */
  start: Name
  /** Without blanks around. */
  onSubmit: (name: Name) => unknown
}

export function NameForm({ start, onSubmit, ...frame }: NameFormProps) {
  const { t } = useTranslation()
  const form = useForm<Name>({ defaultValues: start, resolver: isComplete })
  return (
    <StepForm
      {...frame}
      form={form}
      title={t('kyc.name.title')}
      subtitle={t('kyc.name.subtitle')}
      onSubmit={({ firstName, lastName }) => onSubmit({ firstName: firstName.trim(), lastName: lastName.trim() })}
    >
      {(['firstName', 'lastName'] as const).map((name) => (
        <FormField key={name} control={form.control} name={name}>
          {(field) => <InputField {...field} label={t(`kyc.name.${name}Label`)} placeholder={t(`kyc.name.${name}Placeholder`)} autoCapitalize="words" />}
        </FormField>
      ))}
    </StepForm>
  )
}
