import { hasStructuredAddressOption } from '../../requirement-tree'

/** "poa": only a document proves the address. "choice": it may also be typed. */
export type KycAddressMode = 'poa' | 'choice'

const PROOF_OF_ADDRESS_COUNTRIES = new Set([
  // The European Union.
  ...['AT', 'BE', 'BG', 'HR', 'CY', 'CZ', 'DK', 'EE', 'FI', 'FR', 'DE', 'GR', 'HU', 'IE', 'IT', 'LV', 'LT', 'LU', 'MT', 'NL', 'PL', 'PT', 'RO', 'SK', 'SI', 'ES', 'SE'],
  // Its economic area, and the United Kingdom.
  ...['IS', 'LI', 'NO', 'GB'],
  // Parts of them that have codes of their own.
  ...['AX', 'GF', 'GP', 'MQ', 'YT', 'RE', 'MF'],
])

/** They need the document whatever the provider offers. */
export const needsBill = (country: string | null): boolean => country !== null && PROOF_OF_ADDRESS_COUNTRIES.has(country)

export function getKycAddressMode(country: string | null, requirements: readonly unknown[] | null): KycAddressMode {
  if (requirements?.length && !hasStructuredAddressOption(requirements)) return 'poa'
  return needsBill(country) ? 'poa' : 'choice'
}
