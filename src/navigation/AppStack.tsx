import { Stack, useIsFocused, type NativeStackNavigationOptions } from 'expo-router'
import { useEffect, useLayoutEffect, useRef, useState, type ComponentProps, type ReactElement } from 'react'
import { PageMotion, type PageArrival } from '@/platform/PageMotion'
import { PageInFront, SurfaceShield } from '@/ui'
import { PageBoundary } from './PageBoundary'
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
    <Stack {...rest} screenOptions={{ ...stackConfig, ...screenOptions }} screenLayout={(page) => <ArrivingPage {...page}>{screenLayout(page)}</ArrivingPage>} />
  ),
  { Screen: Stack.Screen, Protected: Stack.Protected },
)

/** What the app itself opens first stands there at once. */
let isOpen = false

/** Each time a page comes to the front it slides in, and takes no touch for a moment. */
function ArrivingPage({ navigation, route, children }: Pick<Page, 'navigation' | 'route'> & { children: ReactElement }) {
  const pages = () => navigation.getState().routes.length
  const [arrival, setArrival] = useState<PageArrival>(() => ({ count: 0, comes: isOpen && pages() > 1 ? 'in' : null }))
  // A link may open a page with this one beneath, which then comes to the front for the first time.
  const pagesWhenLeft = useRef(navigation.isFocused() ? 0 : pages())

  useEffect(() => void (isOpen = true), [])
  useLayoutEffect(() => {
    const stopListening = [
      navigation.addListener('blur', () => {
        pagesWhenLeft.current = pages()
      }),
      navigation.addListener('focus', () => {
        if (!pagesWhenLeft.current) return
        const more = pages() - pagesWhenLeft.current
        // One that was prepared in advance comes in only now. Where another stack has moved, the page stands still.
        setArrival(({ count }) => ({ count: count + 1, comes: more > 0 ? 'in' : more < 0 ? 'back' : null }))
      }),
    ]
    return () => stopListening.forEach((stop) => stop())
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [navigation])

  return (
    <>
      <PageMotion arrival={arrival}>
        <PageInFront value={useIsFocused()}>
          <PageBoundary navigation={navigation} name={route.name}>
            {children}
          </PageBoundary>
        </PageInFront>
      </PageMotion>
      {/* Beside it, so that it lies over the whole screen from the start. */}
      <SurfaceShield since={arrival.count} />
    </>
  )
}
