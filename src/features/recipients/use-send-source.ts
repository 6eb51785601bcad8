import { useLocalSearchParams } from 'expo-router'
import { normalizeRouteParam } from '@/navigation'
import type { SendSource } from './filters'

/** What the page's address narrows the send to. */
export function useSendSource(): SendSource | undefined {
  const source = normalizeRouteParam(useLocalSearchParams().sendSource)
  return source === 'fiat' || source === 'crypto' ? source : undefined
}
