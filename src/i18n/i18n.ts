import { createInstance, type BackendModule } from 'i18next'
import { useSyncExternalStore } from 'react'
import { isAppLanguage, resolveDeviceLocale, supportedLocales, type AppLanguage } from './app-language'
import * as english from './en'

type LoadedLanguage = Exclude<AppLanguage, 'en'>

const loadTexts: Record<LoadedLanguage, () => Promise<object>> = {
  el: () => import('./el'),
}

/** Only its readers load a language. Where it cannot be had, texts are English until somebody asks for it again. */
const textsForTheirReaders: BackendModule = {
  type: 'backend',
  callbackApi: true,
  init: () => {},
  read: (language, _namespace, answer) => {
    const tryAgain = true
    loadTexts[language as LoadedLanguage]().then(
      (texts) => answer(null, texts),
      (failure: Error) => answer(failure, tryAgain),
    )
  },
}

export const i18n = createInstance()

/** Otherwise people would read "{{amount}}". A value may be undefined: that one is an empty text. */
function failWithout(text: string, [, name]: RegExpExecArray, values: object): string {
  if (name!.trim() in values) return ''
  throw new Error(`A text needs its ${name}: ${text}`)
}

let areTextsThere = false
i18n.on('languageChanging', () => (areTextsThere = false))
i18n.on('languageChanged', () => (areTextsThere = true))

void i18n.use(textsForTheirReaders).init({
  resources: { en: { translation: english } },
  partialBundledLanguages: true,
  maxRetries: 2,
  lng: resolveDeviceLocale(),
  fallbackLng: 'en',
  supportedLngs: [...supportedLocales],
  // A code from outside that ends a key may hold a colon.
  nsSeparator: false,
  interpolation: { escapeValue: false },
  missingInterpolationHandler: __DEV__ ? failWithout : undefined,
  // What is drawn while a language comes is drawn in English.
  react: { useSuspense: false },
  initAsync: false,
})

/** Ends once the texts are there; until then the language stays as it is. */
export const changeAppLanguage = (code: string) => i18n.changeLanguage(isAppLanguage(code) ? code : 'en')

const onLanguageChanged = (listener: () => void) => {
  i18n.on('languageChanged', listener)
  return () => i18n.off('languageChanged', listener)
}

/** Whether the texts of the language that was chosen last have come, or cannot be had. */
export const useTextsReady = () => useSyncExternalStore(onLanguageChanged, () => areTextsThere)
