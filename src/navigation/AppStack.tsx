import { Stack, type NativeStackNavigationOptions } from 'expo-router'
import { useEffect, useState, type ComponentProps, type ReactElement } from 'react'
import { TouchShield } from '@/ui'
import { stackConfig } from './stack-config'

type StackProps = ComponentProps<typeof Stack>
type Page = Parameters<NonNullable<StackProps['screenLayout']>>[0]
type AppStackProps = Omit<StackProps, 'screenOptions' | 'screenLayout'> & {
  screenOptions?: NativeStackNavigationOptions
  screenLayout?: (page: Page) => ReactElement
}

/** The router's stack with the app's defaults, over which a caller lays its own. */
export const AppStack = Object.assign(
  ({ screenOptions, screenLayout = ({ children }) => children, ...rest }: AppStackProps) => (
    <Stack
      {...rest}
      screenOptions={{ ...stackConfig, ...screenOptions }}
      screenLayout={(page) => (
        <>
          {screenLayout(page)}
          <PageShield navigation={page.navigation} />
        </>
      )}
    />
  ),
  { Screen: Stack.Screen, Protected: Stack.Protected },
)

/** Each time a page comes to the front, be it new or uncovered. */
function PageShield({ navigation }: Pick<Page, 'navigation'>) {
  const [arrivals, setArrivals] = useState(0)
  useEffect(() => navigation.addListener('focus', () => setArrivals((count) => count + 1)), [navigation])
  return <TouchShield since={arrivals} />
}
