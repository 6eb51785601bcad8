/*
 * Sets up the tab navigator with the app's own bar and one screen for each entry of `TAB_ITEMS`.
 */
import { Tabs } from 'expo-router/js-tabs'
import { AppTabBar } from './AppTabBar'
import { TAB_ITEMS } from './tab-items'

export function AppTabs() {
  // The guard is false, so the routes inside it cannot be opened as tabs.
  return (
    <Tabs screenOptions={{ headerShown: false, sceneStyle: { backgroundColor: 'transparent' } }} tabBar={(props) => <AppTabBar {...props} />}>
      {TAB_ITEMS.map(({ name }) => (
        <Tabs.Screen key={name} name={name} />
      ))}
      <Tabs.Protected guard={false}>
        <Tabs.Screen name="(auth)" />
        <Tabs.Screen name="pay/[handle]" />
        <Tabs.Screen name="+not-found" />
      </Tabs.Protected>
    </Tabs>
  )
}
