import { useNavigation, useNavigationContainerRef, useRouter } from 'expo-router'
import { useCallback } from 'react'
import { pagesChanged } from './pages-changed'

/**
 * Gives `replacePage(target)`, which opens the target in place of the page around. The router's own replacement takes
 * the page's whole stack with it, and the pages beneath it there, when the target lies in another one.
 */
export function useReplacePage(): (target: string) => Promise<void> {
  const router = useRouter()
  const navigation = useNavigation()
  const container = useNavigationContainerRef()

  return useCallback(
    async (target) => {
      if ((navigation.getState()?.routes.length ?? 0) <= 1) return router.replace(target)
      const hasGone = pagesChanged(container)
      router.back()
      await hasGone
      router.push(target)
    },
    [router, navigation, container],
  )
}
