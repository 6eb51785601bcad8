import { deviceLocales } from '@/platform/locales'
import type { MainCurrencyCode } from '../formatting'
import type { CurrencyChoice } from './store'

/** Where the signed-in person comes from, as their record says it. */
export type Origin = { nationality?: string | null; country?: string | null }

const EU_MEMBERS = new Set('AT BE BG HR CY CZ DK EE FI FR DE GR HU IE IT LV LT LU MT NL PL PT RO SK SI ES SE'.split(' '))

export const isEuCountry = (region: string | null | undefined): boolean => EU_MEMBERS.has(region?.toUpperCase() ?? '')

/** Nationality wins over residence: a German in the United States sees euros. */
export function mainCurrencyOf({ selected, fromRecord }: CurrencyChoice, person: Origin | null | undefined): MainCurrencyCode {
  if (selected) return selected
  if (fromRecord && !person) return fromRecord
  const region = person?.nationality ?? person?.country ?? deviceLocales()[0]?.region
  return isEuCountry(region) ? 'EUR' : 'USD'
}
