import { DarkTheme, type Theme } from 'expo-router'

/** Screens and cards let the app's background shine through. */
export const appNavigationTheme: Theme = {
  ...DarkTheme,
  colors: { ...DarkTheme.colors, background: 'transparent', card: 'transparent' },
}
