/*
 * Gives the gallery a frame of its own, with gestures, safe area, theme and the hosts for keyboard
 * and toasts around the current page. Nothing is drawn until the fonts are ready.
 */
import { Slot } from 'expo-router'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import { useFontsReady } from '@/platform/fonts'
import { SafeArea } from '@/platform/SafeArea'
import { KeyboardRescueHost, ToastHost } from '@/ui'
import { AppTheme } from '@/ui/theme'

export default function GalleryLayout() {
  const fontsReady = useFontsReady()
  if (!fontsReady) return null
  return (
    <GestureHandlerRootView style={{ flex: 1 }}>
      <SafeArea>
        <AppTheme>
          <KeyboardRescueHost />
          <Slot />
          <ToastHost />
        </AppTheme>
      </SafeArea>
    </GestureHandlerRootView>
  )
}
