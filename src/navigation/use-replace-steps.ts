import { useNavigation, useNavigationContainerRef, useRouter, type Href } from 'expo-router'
import { CommonActions } from 'expo-router/react-navigation'
import { useCallback } from 'react'
import { pagesChanged } from './pages-changed'

/**
 * For a flow whose steps share one route file. Gives `replaceSteps(target)`, which opens the target in place of all its
 * open steps: Back then leads to where the flow was opened.
 */
export function useReplaceSteps(): (target: Href) => Promise<void> {
  const router = useRouter()
  const navigation = useNavigation()
  const container = useNavigationContainerRef()

  return useCallback(
    async (target) => {
      const stack = navigation.getState()
      const front = stack?.routes.at(-1)
      const routes = stack?.routes.filter((page) => page === front || page.name !== front?.name) ?? []
      if (stack && routes.length < stack.routes.length) {
        const changed = pagesChanged(container)
        container.dispatch({ ...CommonActions.reset({ ...stack, routes, index: routes.length - 1 } as never), target: stack.key })
        await changed
      }
      router.replace(target)
    },
    [router, navigation, container],
  )
}
