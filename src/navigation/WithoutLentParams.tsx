import { NavigationRouteContext } from 'expo-router/react-navigation'
import { use, useMemo, type ReactNode } from 'react'

type Lent = { screen?: unknown; state?: unknown }

/**
 * A page that was opened by its address lends its parameters to all that lies around it. A navigator that begins there
 * would then take over the pages of the one before it, even one of another kind, and fail.
 */
export function WithoutLentParams({ children }: { children: ReactNode }) {
  const route = use(NavigationRouteContext)
  const own = useMemo(() => {
    const { screen, state } = (route?.params ?? {}) as Lent
    return route && !screen && !state ? { ...route, params: undefined } : route
  }, [route])
  return <NavigationRouteContext value={own}>{children}</NavigationRouteContext>
}
