export { isAppLanguage, resolveDeviceLocale, type AppLanguage } from './app-language'
export { changeAppLanguage, i18n } from './i18n'
export { TranslatedRichText } from './TranslatedRichText'
export { useTranslation, type TranslateFn, type TranslateOptions } from './use-translation'
