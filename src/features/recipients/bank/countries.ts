/** The shape of the bank details that a country needs. */
export type BankDetailsKind = 'iban' | 'uk' | 'us'

const SEPA_COUNTRY_CODES = 'AD AT BE BG CH CY CZ DE DK EE ES FI FR GB GI GR HR HU IE IS IT LI LT LU LV MC MT NL NO PL PT RO SE SI SK SM VA'.split(' ')

/**
 * Every SEPA country above must stand here too, or bankDetailsKind would treat it as "us" and ask
 * for no IBAN.
 */
const IBAN_COUNTRY_CODES = [
  ...'AD AE AL AT AZ BA BE BG BH BI BR BY CH CR CY CZ DE DJ DK DO EE EG ES FI FK FO FR GB GE GI GL GR GT HN HR HU IE IL IQ IS'.split(' '),
  ...'IT JO KM KW KZ LB LC LI LT LU LV LY MC MD ME MG MK MN MR MT MU NI NL NO OM PK PL PS PT QA RO RS RU SA SC SD SE SI SK SM'.split(' '),
  ...'SO ST SV TL TN TR UA VA XK YE'.split(' '),
]

/** Country codes are in upper case. */
export const isSepaCountry = (code: string): boolean => SEPA_COUNTRY_CODES.includes(code)

export const isIbanCountry = (code: string): boolean => IBAN_COUNTRY_CODES.includes(code)

export function bankDetailsKind(countryCode: string | null | undefined): BankDetailsKind | null {
  if (!countryCode) return null
  // GB is in the IBAN list as well, so this must come before that check.
  if (countryCode === 'GB') return 'uk'
  // Any code outside the list counts as "us", Canada included, and so does a code in lower case.
  return isIbanCountry(countryCode) ? 'iban' : 'us'
}

export function needsStateCode(countryCode: string | null | undefined, isSepa: boolean): boolean {
  const kind = bankDetailsKind(countryCode)
  // So US and TR need a state, while DE, inside SEPA, and GB, of the kind "uk", do not.
  return kind === 'us' || (kind === 'iban' && !isSepa)
}
