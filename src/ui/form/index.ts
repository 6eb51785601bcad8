export { Form, useForm } from './Form'
export { FormChoice, FormField } from './FormField'
export { SubmitButton } from './SubmitButton'
