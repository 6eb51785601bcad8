import { Redirect, useLocalSearchParams } from 'expo-router'
import { normalizeRouteParam } from './route-param'

/** For a pay link that reaches the router as it came. */
export function PayLinkRoute() {
  const q = normalizeRouteParam(useLocalSearchParams<{ handle: string }>().handle) ?? ''
  return <Redirect href={{ pathname: '/send/search', params: { q } }} />
}
