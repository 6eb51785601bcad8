import { played } from './device.web'
import type * as phone from './locales'

/** Empty fields leave the browser's own list. `languages` is written like "el-GR, en"; `region` counts for its first entry. */
const locales = played('locales', { languages: '', region: '' })

const browserLanguages = () => (typeof navigator === 'undefined' ? [] : (navigator.languages ?? []))

function readTag(tag: string): phone.DeviceLocale {
  try {
    const { language, region } = new Intl.Locale(tag)
    return { language: language === 'und' ? null : language, region: region ?? null }
  } catch {
    return { language: null, region: null }
  }
}

export const deviceLocales: typeof phone.deviceLocales = () => {
  const tags = locales.languages.split(/[\s,]+/).filter(Boolean)
  const [first = { language: null, region: null }, ...others] = (tags.length ? tags : browserLanguages()).map(readTag)
  return [{ ...first, region: locales.region.trim() || first.region }, ...others]
}
