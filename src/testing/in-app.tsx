import type { ReactNode } from 'react'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { QueryProvider } from '@/api/QueryProvider'
import { AppTheme } from '@/ui/theme'

/** What surrounds every screen: `render(<HomeScreen />, inApp)`. */
export const inApp = {
  wrapper: ({ children }: { children: ReactNode }) => (
    <QueryProvider>
      <SafeAreaInsetsContext value={{ top: 47, right: 0, bottom: 34, left: 0 }}>
        <AppTheme>{children}</AppTheme>
      </SafeAreaInsetsContext>
    </QueryProvider>
  ),
}
