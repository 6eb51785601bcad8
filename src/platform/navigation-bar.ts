import { setVisibilityAsync } from 'expo-navigation-bar'
import { Platform } from 'react-native'

/** Only Android has a navigation bar; elsewhere there is nothing to hide. */
export async function hideNavigationBar(hidden: boolean): Promise<void> {
  if (Platform.OS === 'android') await setVisibilityAsync(hidden ? 'hidden' : 'visible')
}
