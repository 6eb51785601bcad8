import { useTranslation } from '@/i18n'

/** What the picker of an amount's currency says. */
export function useCurrencyPickerTexts() {
  const { t } = useTranslation()
  return {
    title: t('send.amount.currencyPickerTitle'),
    searchPlaceholder: t('send.amount.currencyPickerSearchPlaceholder'),
    emptyTitle: t('send.amount.currencyPickerEmptyTitle'),
    emptySubtitle: t('send.amount.currencyPickerEmptySubtitle'),
    tabLabels: { fiat: t('send.amount.tabs.fiat'), crypto: t('send.amount.tabs.crypto'), metal: t('send.amount.tabs.metal') },
  }
}
