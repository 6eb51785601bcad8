/*
 * Edits what is known about a saved bank contact and shows its account and country as plain rows.
 * The form starts from `inputsFor(contact)`, and on submit `bankContactChanges` works out from
 * contact and inputs what to send. The contact's `schema` decides which of the bank's fields
 * appear, the holder type which names. The screen goes back after a successful update, or at once
 * if there is nothing to send.
 */
import { useUpdateBankContact, type BankContact } from '@/api'
import { useTranslation } from '@/i18n'
import { getCountryName } from '@/i18n/phone'
import { formatCompactCardNumber } from '@/money'
import { useOnceInFront } from '@/navigation'
import { AppSegmentedControl, DetailsStatGroup, DetailsStatRow, InputField } from '@/ui'
import { Form, FormChoice, FormField, useForm, useWatch } from '@/ui/form'
import { holderFields } from '../bank'
import { BankField } from './BankField'
import { BankFormFrame } from './BankFormFrame'
import { bankContactChanges, bankContactResolver, inputsFor, type BankContactInputs } from './contact-changes'
import { HolderTypeTabs } from './HolderTypeTabs'

/**
 * Labels and values of the tabs at once, so a translated label would end up in the form. A
 * currency outside this list gets the index -1.
 */
const PAYOUT_CURRENCIES = ['EUR', 'GBP', 'USD']

/** The account itself cannot change, only what is known about it. */
export function EditBankContactScreen({ contact, onBack }: { contact: BankContact; onBack: () => void }) {
  const { t, i18n } = useTranslation()
  const form = useForm<BankContactInputs>({ defaultValues: inputsFor(contact), resolver: bankContactResolver })
  const { control } = form
  // Watched, so that another holder type swaps the name fields right away.
  const accountHolderType = useWatch({ control, name: 'accountHolderType' })
  const { mutateAsync: update, isSuccess } = useUpdateBankContact()
  // Going back after an update is this line's task alone. If `save` did it too, `onBack` would run
  // twice.
  useOnceInFront(isSuccess, onBack)

  const save = async (inputs: BankContactInputs) => {
    const dto = bankContactChanges(contact, inputs)
    // With nothing to send there is no request and so no success to wait for, hence the direct
    // `onBack`. A rejected update passes through `save` to the form, whose `onFailure` does
    // nothing here.
    if (Object.keys(dto).length) await update({ contactId: contact.id, dto })
    else onBack()
  }

  // `hasBic` tells just that there is a BIC, so the placeholder can hint at it but not show it.
  // `beneficiaryName` serves as the example in the holder's fields, except for the last name,
  // which keeps the usual one.
  const { last4, country, beneficiaryName, schema, hasBic } = contact
  // Only these contacts get the BIC and the payout currency. The state code they share with
  // 'bank_us'.
  const isSwift = schema === 'bank_swift'
  // Common to each `BankField` below. The country is the contact's own and cannot be changed here,
  // so it is no form value.
  const field = { control, countryCode: country }
  return (
    // After a refusal the list has the old name again, and everything here stays as typed.
    <Form form={form} onSubmit={save} onFailure={() => {}}>
      <BankFormFrame title={t('send.editBankRecipient.title')} onBack={onBack} submitLabel={t('send.editBankRecipient.save')}>
        <DetailsStatGroup>
          <DetailsStatRow label={t('send.editBankContact.account')} value={formatCompactCardNumber(last4)} />
          <DetailsStatRow label={t('send.addBankRecipient.countryLabel')} value={getCountryName(country, i18n.language)} />
        </DetailsStatGroup>
        <FormField control={control} name="label">
          {(input) => (
            <InputField
              {...input}
              label={t('send.recipientDetails.nameLabel')}
              placeholder={t('send.editBankContact.labelPlaceholder')}
              autoCapitalize="words"
              maxLength={60}
            />
          )}
        </FormField>
        {isSwift && (
          <>
            <BankField {...field} name="bicSwift" placeholder={hasBic ? t('send.editBankContact.bicOnFilePlaceholder') : undefined} isStrict />
            <FormChoice control={control} name="currency">
              {({ value, onValueChange }) => (
                <AppSegmentedControl
                  values={PAYOUT_CURRENCIES}
                  selectedIndex={PAYOUT_CURRENCIES.indexOf(value)}
                  onChange={(index) => onValueChange(PAYOUT_CURRENCIES[index]!)}
                />
              )}
            </FormChoice>
          </>
        )}
        {(isSwift || schema === 'bank_us') && <BankField {...field} name="stateCode" />}
        <FormChoice control={control} name="accountHolderType">
          {(choice) => <HolderTypeTabs {...choice} />}
        </FormChoice>
        {holderFields({ accountHolderType }).map((name) => (
          <BankField key={name} {...field} name={name} placeholder={name === 'lastName' ? undefined : beneficiaryName} />
        ))}
      </BankFormFrame>
    </Form>
  )
}
