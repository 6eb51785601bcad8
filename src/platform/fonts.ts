import { isRunningInExpoGo } from 'expo'
import { useFonts, type FontSource } from 'expo-font'

/** The store client knows nothing of this app's build, and so nothing of its typeface. */
export const USES_RUNTIME_FONTS = isRunningInExpoGo()

// A release has the typeface built in, so its bundle leaves these files out.
const runtimeFaces: Record<string, FontSource> =
  __DEV__ && USES_RUNTIME_FONTS
    ? {
        Inter: require('@expo-google-fonts/inter/400Regular/Inter_400Regular.ttf'),
        InterMedium: require('@expo-google-fonts/inter/500Medium/Inter_500Medium.ttf'),
        InterSemiBold: require('@expo-google-fonts/inter/600SemiBold/Inter_600SemiBold.ttf'),
        InterBold: require('@expo-google-fonts/inter/700Bold/Inter_700Bold.ttf'),
      }
    : {}

/** Whether texts can be drawn. An app in another typeface is better than none, so a failure counts as ready. */
export function useFontsReady(): boolean {
  const [loaded, failure] = useFonts(runtimeFaces)
  return loaded || failure !== null
}
