/*
 * Builds the Tamagui configuration from the app's tokens and hands it to the component tree
 * through `AppTheme`. Styled components find names such as "$inputRadius" in the tokens and
 * "$accentRed" in the theme, so they have to be rendered inside the provider.
 */
import { createTamagui, TamaguiProvider } from '@tamagui/core'
import type { ReactNode } from 'react'
import { effectTokens, inputRadiusTokens, inputSizeTokens } from './tokens/sizes'
import { appTheme } from './tokens/theme-keys'

/** Both themes are the dark one, so the app looks the same whatever the system asks for. */
export const appStyleConfig = createTamagui({
  tokens: { space: {}, size: inputSizeTokens, radius: inputRadiusTokens, shadow: effectTokens },
  themes: { light: appTheme.dark, dark: appTheme.dark },
  shorthands: {
    px: 'paddingHorizontal',
    py: 'paddingVertical',
    pt: 'paddingTop',
    pr: 'paddingRight',
    pb: 'paddingBottom',
    pl: 'paddingLeft',
    rounded: 'borderRadius',
  } as const,
})

type AppStyleConfig = typeof appStyleConfig

/**
 * This exists for the type checker only: it makes the library's own types know the tokens, themes
 * and shorthands configured above.
 */
declare module '@tamagui/core' {
  // eslint-disable-next-line @typescript-eslint/no-empty-object-type
  interface TamaguiCustomConfig extends AppStyleConfig {}
}

export function AppTheme({ children }: { children?: ReactNode }) {
  return (
    <TamaguiProvider config={appStyleConfig} defaultTheme="dark">
      {children}
    </TamaguiProvider>
  )
}
