import { useLocalSearchParams } from 'expo-router'
import { normalizeRouteParam } from './route-param'

/** What the address of the page says. */
export function useRouteParams(): Partial<Record<string, string>> {
  const given = Object.entries(useLocalSearchParams())
  return Object.fromEntries(given.map(([name, value]) => [name, normalizeRouteParam(value)]))
}
