/*
 * Gives the country picker the placeholders and the texts for an empty search that KYC uses, while
 * the label, title, value and change handler come from the caller.
 */
import { useTranslation } from '@/i18n'
import { CountryPicker } from '@/ui'

type CountryFieldProps = { label: string; title: string; subtitle?: string; value: string | null; onValueChange: (iso: string) => void }

export function CountryField(field: CountryFieldProps) {
  const { t } = useTranslation()
  return (
    <CountryPicker
      {...field}
      variant="residence"
      placeholder={t('kyc.country.placeholder')}
      searchPlaceholder={t('kyc.country.pickerSearchPlaceholder')}
      emptyTitle={t('kyc.common.noResultsTitle')}
      emptySubtitle={t('kyc.common.noResultsSubtitle')}
    />
  )
}
