import { deviceLocales } from '@/platform/locales'

export const supportedLocales = ['en', 'el'] as const

export type AppLanguage = (typeof supportedLocales)[number]

export const isAppLanguage = (code: unknown): code is AppLanguage => supportedLocales.some((locale) => locale === code)

/** Only the language that the person wants most counts, in whatever region. */
export function resolveDeviceLocale(): AppLanguage {
  const wanted = deviceLocales()[0]?.language
  return isAppLanguage(wanted) ? wanted : 'en'
}
