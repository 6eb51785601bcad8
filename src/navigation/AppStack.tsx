import { Stack, type NativeStackNavigationOptions } from 'expo-router'
import type { ComponentProps } from 'react'
import { stackConfig } from './stack-config'

type AppStackProps = Omit<ComponentProps<typeof Stack>, 'screenOptions'> & { screenOptions?: NativeStackNavigationOptions }

/** The router's stack with the app's defaults, over which a caller lays its own. */
export const AppStack = Object.assign(
  ({ screenOptions, ...rest }: AppStackProps) => <Stack {...rest} screenOptions={{ ...stackConfig, ...screenOptions }} />,
  { Screen: Stack.Screen, Protected: Stack.Protected },
)
