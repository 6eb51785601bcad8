/*
 * Chooses between the tabs and the sign-in stack, and passes incoming links to the router. The two
 * sides carry different keys, so a change unmounts one and mounts the other afresh, which starts
 * the fade. Only the tabs lie within the lock gate.
 */
import { useRouter } from 'expo-router'
import { useEffect } from 'react'
import { followLinks } from '@/platform/links-in'
import { AppLockGate, useSignedOutSideHeld, type AutoLockKey } from '@/session'
import { AppStack } from './AppStack'
import { AppTabs } from './AppTabs'
import { RootNavigatorFade } from './fades'
import { redirectSystemPath } from './incoming-links'
import { TAB_ITEMS } from './tab-items'

/** Two files own "/": the welcome page and home. Which side is mounted decides. */
export function RootNavigator({ isSignedIn, autoLock }: { isSignedIn: boolean; autoLock: AutoLockKey }) {
  const router = useRouter()
  const isHeld = useSignedOutSideHeld()
  // Stands before the branch, so links are followed on both sides.
  useEffect(() => followLinks({ rewrite: redirectSystemPath, open: router.navigate }), [router])
  // While the signed-out side is held it stays up, even though isSignedIn is already true.
  if (isSignedIn && !isHeld) {
    return (
      <RootNavigatorFade key="app" transitionKey="app">
        <AppLockGate enabled autoLockDuration={autoLock}>
          <AppTabs />
        </AppLockGate>
      </RootNavigatorFade>
    )
  }
  // With the guard always false, the tab groups are declared here but cannot be opened.
  return (
    <RootNavigatorFade key="auth" transitionKey="auth">
      <AppStack>
        <AppStack.Screen name="(auth)" options={{ headerShown: false }} />
        <AppStack.Protected guard={false}>
          {TAB_ITEMS.map(({ name }) => (
            <AppStack.Screen key={name} name={name} />
          ))}
        </AppStack.Protected>
      </AppStack>
    </RootNavigatorFade>
  )
}
