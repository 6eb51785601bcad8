import { focusManager, onlineManager, QueryClientProvider } from '@tanstack/react-query'
import { useEffect, type ReactNode } from 'react'
import { onAppStateChange } from '@/platform/app-state'
import { queryClient, readFailedAgain } from './query-client'

// A browser's own window events would count as focus too; only the app's state does.
focusManager.setEventListener(() => undefined)
focusManager.setFocused(true)

/** Hands the cache to all screens. Nothing polls while the app is in the background. */
export function QueryProvider({ children }: { children: ReactNode }) {
  useEffect(() => onAppStateChange((state) => focusManager.setFocused(state === 'active')), [])
  // Only browsers tell of the line. On a phone the next try comes with the interval, or with the return to the app.
  useEffect(() => onlineManager.subscribe((isOnline) => void (isOnline && readFailedAgain())), [])
  return <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
}
