/*
 * Gives a tab group its own stack, fading in on focus over the app's background.
 */
import { AppScreenBackground } from '@/ui/layout'
import { AppStack } from './AppStack'
import { TabScreenFade } from './fades'

export function TabGroupLayout() {
  return (
    <AppScreenBackground>
      <TabScreenFade>
        <AppStack />
      </TabScreenFade>
    </AppScreenBackground>
  )
}
