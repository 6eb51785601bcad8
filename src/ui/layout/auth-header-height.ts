import { use } from 'react'
import { HeaderHeightContext } from 'expo-router/react-navigation'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

/** Where content begins: below the router's header, or the status bar where there is none. */
export function useAuthHeaderHeight(): number {
  // The router's own hook throws on a screen without a header.
  const headerHeight = use(HeaderHeightContext) ?? 0
  return Math.max(headerHeight, useSafeAreaInsets().top)
}
