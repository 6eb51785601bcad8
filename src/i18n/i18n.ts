import { createInstance } from 'i18next'
import { isAppLanguage, resolveDeviceLocale, supportedLocales } from './app-language'
import { greek } from './el'
import { english } from './en'

export const i18n = createInstance()

void i18n.init({
  resources: { en: { translation: english }, el: { translation: greek } },
  lng: resolveDeviceLocale(),
  fallbackLng: 'en',
  supportedLngs: [...supportedLocales],
  // A code from outside that ends a key may hold a colon.
  nsSeparator: false,
  interpolation: { escapeValue: false },
  initAsync: false,
})

export function changeAppLanguage(code: string): void {
  void i18n.changeLanguage(isAppLanguage(code) ? code : 'en')
}
