/*
 * Searches a fixed list of addresses in memory. Blanks are removed from the query and from each
 * field before they are compared, so "sw1a2aa" finds "SW1A 2AA".
 */
import { foundBy } from '@/i18n'

export type AddressSuggestion = { id: string; zip: string; street: string; city: string; label: string }

/** Samples, until there is a service to ask. */
const ADDRESSES: readonly AddressSuggestion[] = [
  { id: '1', zip: 'SW1A 2AA', street: '10 Downing Street', city: 'Westminster, London' },
  { id: '2', zip: 'EC4A 1DD', street: '1 Fleet Street', city: 'City of London' },
  { id: '3', zip: '90210', street: '123 Rodeo Drive', city: 'Beverly Hills, CA' },
  { id: '4', zip: '10001', street: '350 Fifth Avenue', city: 'New York, NY' },
].map((address) => ({ ...address, label: `${address.street}, ${address.city}` }))

const MIN_SEARCH_LENGTH = 2

/**
 * Only the outer blanks are left out of the length: " s " counts as 1 and is too short.
 */
export const isSearchable = (query: string): boolean => query.trim().length >= MIN_SEARCH_LENGTH

const withoutBlanks = (text: string) => text.replace(/\s/g, '')

/** Postcodes are found with their blank and without. */
export function searchAddresses(query: string): AddressSuggestion[] {
  if (!isSearchable(query)) return []
  const isFound = foundBy(withoutBlanks(query))
  // The label lets a query run from the street into the city: "1 fleet street, city" is in neither
  // field alone.
  return ADDRESSES.filter(({ zip, street, city, label }) => isFound(...[zip, street, city, label].map(withoutBlanks)))
}
