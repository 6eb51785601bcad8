import { getCountryName, parsePhoneNumber } from '@/i18n/phone'

/** The first of the two that says something. */
export const resolveAccountDisplayValue = (value: string | null | undefined, local: string, fallback: string): string => value?.trim() || local.trim() || fallback

/** With one "@", however many were typed. The fallback is no tag and gets none. */
export function formatUlveraHandle(value: string, fallback: string): string {
  const tag = value === fallback ? '' : value.replace(/^@+/, '').trim()
  return tag ? `@${tag}` : fallback
}

export const formatPhoneDisplay = (text: string): string => parsePhoneNumber(text)?.formatInternational() ?? text

/** "1990-05-17T08:00:00Z" is "17.05.1990". */
export function formatIsoDateDisplay(text: string): string | null {
  const [, year, month, day] = /^(\d{4})-(\d\d)-(\d\d)/.exec(text.trim()) ?? []
  return year ? `${day}.${month}.${year}` : null
}

export function resolveCountry(code: string | null | undefined, language: string): string | null {
  const iso = code?.trim().toUpperCase()
  return iso ? getCountryName(iso, language.startsWith('el') ? 'el' : 'en') : null
}
