/*
 * Draws one text input of the bank forms, picked by its name. Tables keyed by that name supply the
 * keyboard, the longest length and the error text, so a new recipient and a saved contact get the
 * same input. The country affects just the example and the length of a British account number. An
 * IBAN counts as complete once its normalized text has the least length, other fields only with
 * `isStrict`.
 */
import { useTranslation, type TextKey } from '@/i18n'
import { InputField } from '@/ui'
import { FormField, type Control, type FieldPath, type FieldValues } from '@/ui/form'
import { bankDetailsKind, MIN_IBAN_LENGTH, normalizeIban, type AddBankRecipientDraft } from '../bank'

/**
 * The three keys left out are chosen from a picker or tabs, not typed.
 */
type TextName = Exclude<keyof AddBankRecipientDraft, 'countryCode' | 'transferMethod' | 'accountHolderType'>

type Typing = Pick<Parameters<typeof InputField>[0], 'autoCapitalize' | 'keyboardType' | 'maxLength'>

const CODE: Typing = { autoCapitalize: 'characters' }
const DIGITS: Typing = { keyboardType: 'number-pad' }
const NAME: Typing = { autoCapitalize: 'words' }

/**
 * A full record, so a new text key in the draft does not compile until it has an entry.
 * `maxLength` counts separators too: 8 leaves room for a sort code written as 12-34-56.
 */
const TYPING: Record<TextName, Typing> = {
  iban: CODE,
  bicSwift: CODE,
  accountNumber: DIGITS,
  achRoutingNumber: DIGITS,
  sortCode: { keyboardType: 'numbers-and-punctuation', maxLength: 8 },
  stateCode: { ...CODE, maxLength: 6 },
  companyName: NAME,
  firstName: NAME,
  lastName: NAME,
  email: { keyboardType: 'email-address', autoCapitalize: 'none' },
}

/**
 * Partial, because names and the routing number have no such text. For them `errors` stays
 * undefined.
 */
const INVALID: Partial<Record<TextName, TextKey>> = {
  iban: 'send.addBankRecipient.errors.invalidIban',
  bicSwift: 'send.addBankRecipient.errors.invalidBic',
  accountNumber: 'send.addBankRecipient.errors.invalidUkAccountNumber',
  sortCode: 'send.addBankRecipient.errors.invalidSortCode',
  stateCode: 'send.addBankRecipient.errors.invalidStateCode',
  email: 'send.addBankRecipient.errors.invalidEmail',
}

/**
 * The special cases come before the general key, which is built from the field's name. A state
 * code gets its own example for 'US' and the common one for any other country.
 */
function exampleOf(name: TextName, countryCode: string | null): TextKey {
  if (name === 'accountNumber' && bankDetailsKind(countryCode) === 'uk') return 'send.addBankRecipient.placeholders.ukAccountNumber'
  if (name === 'stateCode' && countryCode === 'US') return 'send.addBankRecipient.placeholders.stateCodeUs'
  return `send.addBankRecipient.placeholders.${name}`
}

type BankFieldProps<Values extends FieldValues> = {
  control: Control<Values>
  /**
   * Has to be both a text key of the draft and a path in the caller's form. That lets a form with
   * further fields of its own use this component.
   */
  name: TextName & FieldPath<Values>
  countryCode: string | null
  /** Takes the place of the usual example. */
  placeholder?: string
  /** Speaks up from the first letter. */
  isStrict?: boolean
}

/** One text about a bank account or its holder. */
export function BankField<Values extends FieldValues>({ control, name, countryCode, placeholder, isStrict }: BankFieldProps<Values>) {
  const { t } = useTranslation()
  // The generic name as a plain union, fit to index the tables and build translation keys.
  const field: TextName = name
  const invalid = INVALID[field]
  // Its limit of 8 is spread after the entry from `TYPING`, which sets none for account numbers
  // elsewhere.
  const isUkAccount = field === 'accountNumber' && bankDetailsKind(countryCode) === 'uk'
  return (
    <FormField
      control={control}
      name={name}
      errors={invalid && { invalid: t(invalid), countryMismatch: t('send.addBankRecipient.errors.ibanCountryMismatch') }}
      isComplete={(text) => isStrict || (field === 'iban' && normalizeIban(text).length >= MIN_IBAN_LENGTH)}
    >
      {(input) => (
        <InputField
          {...input}
          {...TYPING[field]}
          {...(isUkAccount && { maxLength: 8 })}
          label={t(`send.addBankRecipient.fields.${field}`)}
          placeholder={placeholder ?? t(exampleOf(field, countryCode))}
        />
      )}
    </FormField>
  )
}
