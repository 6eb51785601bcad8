import type { ComponentType, ReactNode } from 'react'
import { AppStack } from './AppStack'
import { authHeaderScreenOptions, authScreensWithHeader } from './auth-header'
import { useStayOnFirstStep } from './first-step'

/** Steps that a swipe does not leave. */
const STEPS = ['add-passkey', 'referral-code', 'create-profile']

/** `Guard` stands before each page of the side that shows while nobody is through. */
export function AuthLayout({ Guard }: { Guard: ComponentType<{ page: string; children: ReactNode }> }) {
  useStayOnFirstStep()
  return (
    <AppStack screenLayout={({ route, children }) => <Guard page={route.name}>{children}</Guard>}>
      <AppStack.Screen name="index" options={{ headerShown: false }} />
      {STEPS.map((name) => (
        <AppStack.Screen key={name} name={name} options={{ gestureEnabled: false }} />
      ))}
      {authScreensWithHeader.map((name) => (
        <AppStack.Screen key={name} name={name} options={authHeaderScreenOptions} />
      ))}
    </AppStack>
  )
}
