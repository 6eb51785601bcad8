/*
 * Asks for occupation, account purpose, yearly salary and expected monthly spend. The store holds
 * whole dollars and the issuer's codes, while the form holds option ids and amounts in the
 * currency on display, so startIn converts on the way in and save converts back on the way out.
 * Between the two, useSteadyCurrency keeps the currency from changing under an amount that is
 * already there. What save makes goes to end from useStepEnd, which stores it and then sends the
 * application or moves on.
 */
import { useMemo, useState } from 'react'
import { useTranslation } from '@/i18n'
import { getCurrencySymbol, money, toMoney, type MainCurrencyCode, type MoneyInput } from '@/money'
import { useDisplayCurrency, type FiatDisplay } from '@/money/main-currency'
import { InputField, OptionPicker, Text } from '@/ui'
import { FormChoice, FormField, useForm, useWatch } from '@/ui/form'
import { typographyStyles } from '@/ui/tokens'
import { requires, StepForm } from '../../form-kit'
import { useKycStore } from '../kyc-store'
import { RAIN_ACCOUNT_PURPOSES, RAIN_OCCUPATION_CODES } from './issuer-codes'
import { useStepEnd, type KycFormStepProps } from './step-end'

/** Choices are lists of one. Amounts are whole, in the currency that people see. */
type Occupation = { occupation: string[]; purpose: string[]; salary: string; volume: string }

const isComplete = requires<Occupation>('occupation', 'purpose', 'salary', 'volume')

/** "1081.08" is "1081": the issuer takes whole dollars, and nobody promises more than they have. */
const wholeAmount = (amount: MoneyInput): string => toMoney(money(amount), 0)

/**
 * The stored purpose is the issuer's text, so it is looked up to get the picker's id. One that
 * matches nothing, such as the blank '', leaves the choice empty.
 */
function startIn({ usdToDisplay }: FiatDisplay): Occupation {
  const { occupation, accountPurpose, annualSalary, expectedMonthlyVolume } = useKycStore.getState()
  // An amount not yet given stays '' instead of becoming a zero, whereas a stored '0' is a
  // non-empty string and is converted. At a rate of 1.08 a stored '1081' is 1000.93 euros and
  // shows as '1000'.
  const shown = (usd: string) => usd && wholeAmount(usdToDisplay(usd))
  return {
    occupation: occupation ? [occupation] : [],
    purpose: RAIN_ACCOUNT_PURPOSES.filter(({ value }) => value === accountPurpose).map(({ id }) => id),
    salary: shown(annualSalary),
    volume: shown(expectedMonthlyVolume),
  }
}

/** Amounts that were begun as dollars stay dollars, even if the euro's rate comes meanwhile. */
function useSteadyCurrency(hasBegun: boolean): FiatDisplay {
  const latest = useDisplayCurrency()
  const [begun, setBegun] = useState(latest)
  // Setting state while rendering makes React render again at once with the new value. The
  // comparison of codes is what ends that loop.
  if (!hasBegun && begun.code !== latest.code) setBegun(latest)
  // With the code unchanged the latest object is used, so a newer rate still counts. With another
  // code the begun one stays, rate and all.
  return latest.code === begun.code ? latest : begun
}

export function KycOccupationScreen({ onContinue, submission, ...frame }: KycFormStepProps) {
  const { t } = useTranslation()
  const now = useDisplayCurrency()
  const [start] = useState(() => startIn(now))
  const form = useForm<Occupation>({ defaultValues: start, resolver: isComplete })
  // Amounts filled in from the store count as begun from the first render, and so does '0'.
  const currency = useSteadyCurrency(useWatch({ control: form.control, name: ['salary', 'volume'] }).some(Boolean))
  const { end, error, dismissError } = useStepEnd({ onContinue, submission })
  const occupations = useMemo(() => RAIN_OCCUPATION_CODES.map((id) => ({ id, label: t(`kyc.occupation.options.${id}`) })), [t])
  const purposes = useMemo(() => RAIN_ACCOUNT_PURPOSES.map(({ id }) => ({ id, label: t(`kyc.occupation.purposes.${id}`) })), [t])
  const picker = {
    placeholder: t('kyc.questionnaire.selectPlaceholder'),
    subtitle: t('kyc.questionnaire.pickerSubtitle'),
    searchPlaceholder: t('kyc.questionnaire.searchPlaceholder'),
    emptyTitle: t('kyc.common.noResultsTitle'),
    emptySubtitle: t('kyc.common.noResultsSubtitle'),
  }

  // Converts with the steady currency, the one whose sign stood beside the amounts: 1001 euros at
  // 1.08 are 1081.08 dollars, kept as '1081'. The ! marks rely on isComplete having held back an
  // empty choice.
  const save = ({ occupation, purpose, salary, volume }: Occupation) =>
    end({
      occupation: occupation[0]!,
      accountPurpose: RAIN_ACCOUNT_PURPOSES.find(({ id }) => id === purpose[0])!.value,
      annualSalary: wholeAmount(currency.displayToUsd(salary)),
      expectedMonthlyVolume: wholeAmount(currency.displayToUsd(volume)),
    })
  return (
    <StepForm {...frame} {...{ form, error, dismissError }} title={t('kyc.occupation.title')} subtitle={t('kyc.occupation.subtitle')} onSubmit={save}>
      <FormChoice control={form.control} name="occupation">
        {(choice) => (
          <OptionPicker {...choice} {...picker} options={occupations} label={t('kyc.occupation.occupationLabel')} title={t('kyc.occupation.occupationLabel')} />
        )}
      </FormChoice>
      <FormChoice control={form.control} name="purpose">
        {(choice) => <OptionPicker {...choice} {...picker} options={purposes} label={t('kyc.occupation.purposeLabel')} title={t('kyc.occupation.purposeLabel')} />}
      </FormChoice>
      {(['salary', 'volume'] as const).map((name) => (
        <FormField key={name} control={form.control} name={name}>
          {({ onChangeText, ...field }) => (
            <InputField
              {...field}
              label={t(`kyc.occupation.${name}Label`)}
              placeholder={t(`kyc.occupation.${name}Placeholder`)}
              keyboardType="number-pad"
              onChangeText={(text) => onChangeText(text.replace(/\D/g, ''))}
              trailing={<CurrencySuffix code={currency.code} />}
            />
          )}
        </FormField>
      ))}
    </StepForm>
  )
}

const CurrencySuffix = ({ code }: { code: MainCurrencyCode }) => (
  <Text {...typographyStyles.calloutMedium} color="$textSecondary">
    {getCurrencySymbol(code)}
  </Text>
)
