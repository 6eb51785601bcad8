/*
 * Offers the main currencies in the searchable drawer. Each entry is completed while rendering:
 * its code doubles as its id, and its name is translated, so a search goes by the name in the
 * current language.
 */
import { useTranslation } from '@/i18n'
import type { MainCurrencyCode } from '@/money'
import { SearchedChoiceDrawer } from './SearchedChoiceDrawer'

/**
 * The satisfies check refuses a code that is not a MainCurrencyCode, but does not ask for all of
 * them: one left out here is just not offered.
 */
const CURRENCIES = [
  { code: 'USD', countryCode: 'US' },
  { code: 'EUR', countryCode: 'EU' },
] as const satisfies { code: MainCurrencyCode; countryCode: string }[]

type ProfileMainCurrencyDrawerProps = {
  open: boolean
  onOpenChange: (open: boolean) => void
  value: MainCurrencyCode
  onChange: (code: MainCurrencyCode) => void
}

export function ProfileMainCurrencyDrawer({ value, onChange, ...drawer }: ProfileMainCurrencyDrawerProps) {
  const { t } = useTranslation()
  return (
    <SearchedChoiceDrawer
      {...drawer}
      title={t('profile.mainCurrency.title')}
      subtitle={t('profile.mainCurrency.subtitle')}
      searchPlaceholder={t('profile.mainCurrency.searchPlaceholder')}
      noResultsTitle={t('profile.mainCurrency.noResultsTitle')}
      noResultsSubtitle={t('profile.mainCurrency.noResultsSubtitle')}
      choices={CURRENCIES.map((currency) => ({ ...currency, id: currency.code, name: t(`profile.mainCurrency.options.${currency.code}`) }))}
      selected={value}
      onSelect={onChange}
    />
  )
}
