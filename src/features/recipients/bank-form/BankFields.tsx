/*
 * Shows the country picker and below it the inputs that the country, the transfer method and the
 * holder type call for. These three are watched, so a change to one draws the form anew with other
 * field names. The country and the method are written through `change`, together with empty texts
 * for the account details of the former choice. The holder's name and email are not touched by
 * either.
 */
import { useTranslation } from '@/i18n'
import { CountryPicker } from '@/ui'
import { FormChoice, useWatch, type UseFormReturn } from '@/ui/form'
import { accountFields, holderFields, type AddBankRecipientDraft } from '../bank'
import { BankField } from './BankField'
import { BankTransferMethodTabs } from './BankTransferMethodTabs'
import { HolderTypeTabs } from './HolderTypeTabs'

/** The country, and then just what a bank there asks for. */
export function BankFields({ control, setValue }: Pick<UseFormReturn<AddBankRecipientDraft>, 'control' | 'setValue'>) {
  const { t } = useTranslation()
  const [countryCode, transferMethod, accountHolderType] = useWatch({ control, name: ['countryCode', 'transferMethod', 'accountHolderType'] })

  // Each value is validated as it is set, so the form's verdict follows the new choice.
  // `Object.entries` gives plain strings as keys, hence the cast.
  const change = (values: Partial<AddBankRecipientDraft>) => {
    for (const [name, value] of Object.entries(values)) setValue(name as keyof AddBankRecipientDraft, value, { shouldValidate: true })
  }
  // Details of the last country would send the money to another account.
  const chooseCountry = (iso: string) => {
    // Picking the same country again must not wipe what is typed.
    if (iso === countryCode) return
    // Tabs for the method exist for the US alone, so the method has to be put right here for the
    // rest: going from 'US' with 'ach' to 'DE' makes it 'bicSwift', which nobody there could
    // choose by hand.
    change({ countryCode: iso, transferMethod: iso === 'US' ? 'ach' : 'bicSwift', accountNumber: '', achRoutingNumber: '', sortCode: '', bicSwift: '', iban: '' })
  }
  const chooseMethod = (method: AddBankRecipientDraft['transferMethod']) => {
    // A press on the tab already chosen keeps the typed details. A real change drops them, as a
    // number meant for one method must not go out with the other.
    if (method !== transferMethod) change({ transferMethod: method, accountNumber: '', achRoutingNumber: '', bicSwift: '' })
  }

  // Holder type, names and email wait until a country is chosen. Inputs are keyed by field name,
  // so one that two choices share stays mounted.
  return (
    <>
      <CountryPicker
        value={countryCode}
        onValueChange={chooseCountry}
        variant="residence"
        label={t('send.addBankRecipient.countryLabel')}
        placeholder={t('send.addBankRecipient.countryPlaceholder')}
        title={t('send.addBankRecipient.countryPickerTitle')}
        subtitle={t('send.addBankRecipient.countryPickerSubtitle')}
        searchPlaceholder={t('send.addBankRecipient.countryPickerSearchPlaceholder')}
        emptyTitle={t('send.addBankRecipient.countryPickerEmptyTitle')}
        emptySubtitle={t('send.addBankRecipient.countryPickerEmptySubtitle')}
      />
      {countryCode === 'US' && (
        <BankTransferMethodTabs
          labels={[t('send.addBankRecipient.transferMethod.ach'), t('send.addBankRecipient.transferMethod.bicSwift')]}
          value={transferMethod}
          onChange={chooseMethod}
        />
      )}
      {accountFields({ countryCode, transferMethod }).map((name) => (
        <BankField key={name} {...{ control, name, countryCode }} />
      ))}
      {countryCode && (
        <>
          <FormChoice control={control} name="accountHolderType">
            {(choice) => <HolderTypeTabs {...choice} />}
          </FormChoice>
          {[...holderFields({ accountHolderType }), 'email' as const].map((name) => (
            <BankField key={name} {...{ control, name, countryCode }} />
          ))}
        </>
      )}
    </>
  )
}
