import { AppStack } from './AppStack'
import { authHeaderScreenOptions, authScreensWithHeader } from './auth-header'

/** Steps that a swipe does not leave. */
const STEPS = ['add-passkey', 'referral-code', 'create-profile']

export function AuthLayout() {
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
