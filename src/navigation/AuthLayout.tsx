import { AppStack } from './AppStack'
import { authHeaderScreenOptions, authScreensWithHeader } from './auth-header'
import { useStayOnFirstStep } from './first-step'

/** Steps that a swipe does not leave. */
const STEPS = ['add-passkey', 'referral-code', 'create-profile']

export function AuthLayout() {
  useStayOnFirstStep()
  return (
    <AppStack>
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
