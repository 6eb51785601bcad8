import { getLocales } from 'expo-localization'

/** `language` is a lower-case code such as "el", `region` a country's code such as "GR". */
export type DeviceLocale = { language: string | null; region: string | null }

/** What the person prefers, most wanted first. */
export const deviceLocales = (): DeviceLocale[] => getLocales().map(({ languageCode, regionCode }) => ({ language: languageCode, region: regionCode }))
