import { Stack, useIsFocused, type NativeStackNavigationOptions } from 'expo-router'
import { useLayoutEffect, useRef, useState, type ComponentProps, type ReactElement } from 'react'
import { PageMotion, type PageArrival } from '@/platform/PageMotion'
import { PageInFront, TouchShield } from '@/ui'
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
      screenLayout={(page) => <ArrivingPage navigation={page.navigation}>{screenLayout(page)}</ArrivingPage>}
    />
  ),
  { Screen: Stack.Screen, Protected: Stack.Protected },
)

/** The app itself opens its first page where it stands. */
let hasBeenUsed = false

/** Each time a page comes to the front it slides in, and takes no touch for a moment. */
function ArrivingPage({ navigation, children }: Pick<Page, 'navigation'> & { children: ReactElement }) {
  const pages = () => navigation.getState().routes.length
  const [arrival, setArrival] = useState<PageArrival>(() => ({ count: 0, comes: hasBeenUsed && pages() > 1 ? 'in' : null }))
  // A link may open a page with this one beneath, which then comes to the front for the first time.
  const pagesWhenLeft = useRef(navigation.isFocused() ? 0 : pages())

  useLayoutEffect(() => {
    const stopListening = [
      navigation.addListener('blur', () => {
        hasBeenUsed = true
        pagesWhenLeft.current = pages()
      }),
      navigation.addListener('focus', () => {
        // Where another stack has moved, this page stands still.
        if (pagesWhenLeft.current) setArrival(({ count }) => ({ count: count + 1, comes: pages() < pagesWhenLeft.current ? 'back' : null }))
      }),
    ]
    return () => stopListening.forEach((stop) => stop())
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [navigation])

  return (
    <PageMotion arrival={arrival}>
      <PageInFront value={useIsFocused()}>{children}</PageInFront>
      <TouchShield since={arrival.count} />
    </PageMotion>
  )
}
