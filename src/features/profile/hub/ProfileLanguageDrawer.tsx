/*
 * Offers the app's languages in the searchable drawer, with translated headings around names that
 * stay the same. It adds only texts and choices; opening, closing and choosing pass through to
 * SearchedChoiceDrawer.
 */
import { useTranslation, type AppLanguage } from '@/i18n'
import { SearchedChoiceDrawer, type FlaggedChoice } from './SearchedChoiceDrawer'

/**
 * The code is searched along with the name, so EL finds Ελληνικά without a Greek keyboard.
 */
export type ProfileLanguageOption = FlaggedChoice<AppLanguage>

/** Each under its own name, for people who read no other language. */
export const profileLanguages: readonly ProfileLanguageOption[] = [
  { id: 'en', name: 'English', code: 'EN', countryCode: 'GB' },
  { id: 'el', name: 'Ελληνικά', code: 'EL', countryCode: 'GR' },
]

type ProfileLanguageDrawerProps = {
  open: boolean
  onOpenChange: (open: boolean) => void
  selectedCode: AppLanguage
  onSelect: (code: AppLanguage) => void
}

/**
 * Only selectedCode is taken out, because the inner drawer calls it selected; onSelect travels on
 * with the rest.
 */
export function ProfileLanguageDrawer({ selectedCode, ...drawer }: ProfileLanguageDrawerProps) {
  const { t } = useTranslation()
  return (
    <SearchedChoiceDrawer
      {...drawer}
      title={t('profile.language.title')}
      subtitle={t('profile.language.subtitle')}
      searchPlaceholder={t('profile.language.searchPlaceholder')}
      noResultsTitle={t('profile.language.noResultsTitle')}
      noResultsSubtitle={t('profile.language.noResultsSubtitle')}
      choices={profileLanguages}
      selected={selectedCode}
    />
  )
}
