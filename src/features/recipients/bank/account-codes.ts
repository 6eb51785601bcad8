const joined = (text: string) => text.replace(/\s/g, '').toUpperCase()

export const normalizeIban = joined

/** The length of the shortest IBAN there is. */
export const MIN_IBAN_LENGTH = 15

/** By its form and its check digits. The length that each country prescribes is left to the bank. */
export function isValidIban(text: string): boolean {
  const iban = normalizeIban(text)
  if (!/^[A-Z]{2}\d{2}[A-Z0-9]{11,30}$/.test(iban)) return false
  const digits = [...iban.slice(4), ...iban.slice(0, 4)].map((character) => parseInt(character, 36)).join('')
  return [...digits].reduce((rest, digit) => (rest * 10 + Number(digit)) % 97, 0) === 1
}

export const ibanCountryMismatch = (iban: string, countryCode: string): boolean => normalizeIban(iban).slice(0, 2) !== countryCode

export const isValidBic = (text: string): boolean => /^[A-Z]{6}[A-Z0-9]{2}([A-Z0-9]{3})?$/.test(joined(text))
