import { usePathname, useRouter } from 'expo-router'
import { AppScreenShell } from '@/ui/layout'

/** Stands in for a screen that is still to come. */
export function PlaceholderScreen() {
  const router = useRouter()
  const path = usePathname()
  const goBack = () => (router.canGoBack() ? router.back() : router.replace('/'))
  return <AppScreenShell title={path} transparent onBack={path === '/' ? undefined : goBack} />
}
